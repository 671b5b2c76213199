namespace Zarvel.Game.Combat;

/// <summary>The mount in a character model for the handle of a carried shield, which is made when it is first shown.</summary>
public sealed class ShieldHolderContainer : Component
{
    public required ShieldSettingsSO _shieldSettings;

    bool _holderSpawned;

    public void SetVisible(bool visible)
    {
        SceneObject.Active = visible;
        if (!visible || _holderSpawned)
            return;

        _holderSpawned = true;
        Resources.Need<Template>(_shieldSettings.ShieldHolderTemplate).Create(SceneObject).SetLayers(SceneObject.Layer);
    }
}
