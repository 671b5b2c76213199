namespace Zarvel.Game.Input;

/// <summary>The ids under which the controls stand in a stored layout.</summary>
public static class LayoutItemIdentifiers
{
    public const string Shoot = "Shoot";
    public const string SecondShoot = "SecondShoot";
    public const string Reload = "Reload";
    public const string ChangeWeapon = "ChangeWeapon";
    public const string LeanOut = "LeanOut";
    public const string AimMode = "AimMode";
    public const string Grenade1 = "Grenade1";
    public const string Grenade2 = "Grenade2";
    public const string Shield = "Shield";
    public const string Slide = "Slide";
    public const string ThrowLow = "ThrowLow";
    public const string ThrowHigh = "ThrowHigh";
    public const string DropBall = "DropBall";
    public const string ThrowBall = "ThrowBall";
}

/// <summary>Marks a text that holds one of the <see cref="LayoutItemIdentifiers"/>.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class LayoutItemIdentifierAttribute : Attribute;
