namespace Zarvel.Game.Combat;

/// <summary>How a weapon's crosshair is drawn.</summary>
public enum CrosshairDisplayStyle
{
    Round,
    Vertical,
}
