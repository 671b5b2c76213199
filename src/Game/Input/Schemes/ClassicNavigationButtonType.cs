namespace Zarvel.Game.Input;

/// <summary>A button of the classic control scheme.</summary>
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
