namespace Zarvel.Game.Input;

/// <summary>The kinds of on-screen button.</summary>
public enum ClassicNavigationButtonType
{
    Shoot,
    LeanOut,
    Slide,
    SwapWeapon,
    Reload,
    Shield,
    Grenade,
    AimMode,
    Throw,
    DropBall,
    Teleport,
    ActiveArmor,
    SprintPerk,
    Mine,
}
