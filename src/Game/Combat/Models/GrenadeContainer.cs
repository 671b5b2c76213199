namespace Zarvel.Game.Combat;

/// <summary>The mount in a character model that holds a grenade before it is thrown.</summary>
public sealed class GrenadeContainer : Component
{
    GranadeSO? _loadedModelSettings;

    public void LoadModelFromGrenadeSettings(GranadeSO settings)
    {
        if (ReferenceEquals(settings, _loadedModelSettings))
            return;

        SceneObject.DestroyChildren();
        CombatTemplates.GrenadeInHand(settings).Create(SceneObject).SetLayers(SceneObject.Layer);
        _loadedModelSettings = settings;
    }

    public void SetVisible(bool visible) => SceneObject.Active = visible;
}
