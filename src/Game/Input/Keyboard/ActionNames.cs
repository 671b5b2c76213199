namespace Zarvel.Game.Input;

/// <summary>The actions of the key map.</summary>
public static class ActionNames
{
    public const string Shoot = "Shoot";
    public const string AltShoot = "AltShoot";
    public const string Reload = "Reload";
    public const string SwapShoulder = "SwapShoulder";
    public const string ChangeWeapon = "ChangeWeapon";
    public const string Weapon1 = "Weapon1";
    public const string Weapon2 = "Weapon2";
    public const string Grenade1 = "Grenade1";
    public const string Grenade2 = "Grenade2";
    public const string GrenadeTimer = "GrenadeTimer";
    public const string Perk1 = "Perk1";
    public const string ThrowBall = "ThrowBall";
    public const string DropBall = "DropBall";
    public const string Slide = "Slide";
    public const string SlideLeft = "SlideLeft";
    public const string SlideRight = "SlideRight";
    public const string SlideForward = "SlideForward";
    public const string SlideBack = "SlideBack";
    public const string LeanOut = "LeanOut";
    public const string LeanOutLeft = "LeanOutLeft";
    public const string LeanOutRight = "LeanOutRight";
    public const string Teleport = "Teleport";
    public const string ActiveArmor = "ActiveArmor";
    public const string SprintPerk = "SprintPerk";
    public const string Mine = "Mine";
    public const string Shield = "Shield";
    public const string Shop = "Shop";
    public const string FreePointer = "FreePointer";
    public const string BlindShoot = "BlindShoot";
    public const string MouseSpeed = "MouseSpeed";

    public const string Horizontal = "Horizontal";
    public const string Vertical = "Vertical";
    public const string HorizontalLook = "HorizontalLook";
    public const string VerticalLook = "VerticalLook";

    public static IReadOnlyList<string> All { get; } = [.. typeof(ActionNames).GetFields().Select(name => (string)name.GetRawConstantValue()!)];

    /// <summary>These may share a key, since each acts only for a fighter who has its perk.</summary>
    public static IReadOnlyList<string> Abilities { get; } = [Perk1, Teleport, ActiveArmor, SprintPerk, Mine];
}
