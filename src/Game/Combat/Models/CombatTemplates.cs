namespace Zarvel.Game.Combat;

/// <summary>Finds the templates that the settings of weapons and grenades name.</summary>
public static class CombatTemplates
{
    public const string WeaponModels = "WeaponModels/";
    public const string Grenades = "Grenades/";
    public const string Hands = "Hands/";

    public static Template WeaponModel(WeaponSettingsSO weapon) => Resources.Need<Template>(WeaponModels + weapon.Model);

    public static Template Grenade(GranadeSO grenade) => Resources.Need<Template>(Grenades + grenade.GranadeTemplate);

    public static Template GrenadeInHand(GranadeSO grenade) => Resources.Need<Template>(Hands + grenade.GrenadeInHandTemplate);
}
