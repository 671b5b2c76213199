namespace Zarvel.Game.Progression;

/// <summary>The models that take turns on the workbench.</summary>
public sealed class WeaponDetailsModelManager : Component
{
    public required DetailsModel[] _models;

    public ArmoryModelView? ShownWeapon { get; private set; }

    public void Show(WeaponDetailsWeaponIdentifier identifier, bool unlocked)
    {
        HideAll();
        foreach (var (_, view) in _models.Where(model => model.WeaponIdentifier == identifier))
        {
            view.SceneObject.Active = true;
            view.SetView(unlocked);
            ShownWeapon = view;
        }
    }

    protected override void OnCreated() => HideAll();

    void HideAll()
    {
        ShownWeapon = null;
        foreach (var model in _models)
            model.ArmoryModelView.SceneObject.Active = false;
    }

    /// <summary>The model of one item.</summary>
    public sealed record DetailsModel(WeaponDetailsWeaponIdentifier WeaponIdentifier, ArmoryModelView ArmoryModelView);
}
