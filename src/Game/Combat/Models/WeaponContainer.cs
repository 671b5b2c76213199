namespace Zarvel.Game.Combat;

/// <summary>The mount in a character model that holds his weapons' models and shows one of them.</summary>
public sealed class WeaponContainer : Component
{
    public const int MaxLoadedWeaponModels = 2;

    public SceneObject? _singleHandedContainer;
    public SceneObject? _doubleHandedContainer;

    readonly List<WeaponModel> _loadedWeaponModels = [];

    public WeaponModel? ActiveWeaponModel { get; private set; }

    public void SetVisible(bool visible)
    {
        _singleHandedContainer?.Active = visible;
        _doubleHandedContainer?.Active = visible;
        SceneObject.Active = visible;
    }

    public WeaponModel LoadModelFromWeaponSettings(WeaponSettingsSO settings)
    {
        foreach (var loaded in _loadedWeaponModels)
        {
            if (ReferenceEquals(loaded.Settings, settings))
                return loaded;
        }

        var mount = (settings.DoubleHanded ? _doubleHandedContainer : _singleHandedContainer) ?? SceneObject;
        var gun = CombatTemplates.WeaponModel(settings).Create(mount, active: false);
        gun.SetLayers(SceneObject.Layer);
        var model = gun.Get<WeaponModel>(inactive: true)!;
        model.Initialize(settings);
        _loadedWeaponModels.Add(model);
        ClearOldWeapons();
        return model;
    }

    public void ShowModelFromWeaponSettings(WeaponSettingsSO settings)
    {
        ActiveWeaponModel = LoadModelFromWeaponSettings(settings);
        foreach (var model in _loadedWeaponModels)
            model.SceneObject.Active = model == ActiveWeaponModel;
    }

    public void ClearOldWeapons()
    {
        while (_loadedWeaponModels.Count > MaxLoadedWeaponModels)
        {
            _loadedWeaponModels[0].SceneObject.Destroy();
            _loadedWeaponModels.RemoveAt(0);
        }
    }

    public Vector3 GetBulletExitPosition() => (ExpectModel()?.BulletExitTransform ?? SceneObject).Position;

    public void PlayFireAnimation(Vector3 target) => ExpectModel()?.Shoot(target);

    public void SetAnimatorBool(int id, bool value) => ExpectModel()?.SetAnimatorBool(id, value);

    WeaponModel? ExpectModel()
    {
        if (ActiveWeaponModel is null)
            Log.Error("Weapon model is not set", this);
        return ActiveWeaponModel;
    }
}
