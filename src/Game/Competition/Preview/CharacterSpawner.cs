namespace Zarvel.Game.Competition;

/// <summary>What the models outside a match hold.</summary>
public sealed record CharacterPreviewSettingsSO
{
    public WeaponSettingsSO.WeaponType DefaultWeapon { get; init; } = WeaponSettingsSO.WeaponType.Glock;
}

/// <summary>Puts a character's third-person model on a stage.</summary>
public sealed class CharacterSpawner(CharacterList characterList, WeaponsListSO weaponsList)
{
    public SceneObject SpawnTpp(string characterId, SceneObject? parent)
    {
        var character = characterList.GetById(characterId) ?? throw new InvalidOperationException("The character list is empty.");
        var model = Resources.Need<Template>(character.ModelTemplate).Create(parent, parent?.Pose);
        model.Need<PlayerModelContainer>(In.Children).EnableTppModel();
        return model;
    }

    public SceneObject SpawnTpp(string characterId, WeaponSettingsSO.WeaponType weaponType, SceneObject? parent)
    {
        var model = SpawnTpp(characterId, parent);
        if (weaponsList.GetWeaponSO(weaponType) is not { } weapon)
            return model;

        var shown = model.Need<PlayerModelContainer>(In.Children).GetActiveContainer();
        shown.Need<WeaponContainer>(In.Children).ShowModelFromWeaponSettings(weapon);
        if (AnimatorControllers.Named(weapon.TppAnimatorOverrideController) is { } controller)
            shown.Need<Animator>(In.Children).Controller = controller;
        return model;
    }
}
