/*
 * The names matter beyond the code: DebugOptionsManager stores each switch under its name, and the
 * console page parses property names into them, so a rename loses the saved value and breaks a
 * property that relies on the match.
 */
namespace Zarvel.Game.Services;

/// <summary>The switches that developers can set.</summary>
public enum DebugOption
{
    UseAlternativeFireModes,
    CoverSearchDebugDraw,
    HoldCrosshairRetraction,
    ReadyWeaponWhenHoldingCrosshair,
    DistanceMultiplierCurve,
    OpenInventoryDuringRetraction,
    OpenInventoryWhenAiming,
    ReloadDuringRetraction,
    ChangeFireModeDuringRetraction,
    AllowDodgeBack,
    ActiveFullAutoWithSwipeDown,
    CoverSearchParallel,
    AimAssist,
    AimAssistDebugDraw,
    MoveCrosshairWhenLeaningOut,
    ReloadWithSwipeTap,
    DisableInventoryWheel,
    ShowBotsDifficultyPanel,
    StopShootingInCover,
    AutoFireReadyWeapon,
    FullAutoOnFingerUpDown,
}
