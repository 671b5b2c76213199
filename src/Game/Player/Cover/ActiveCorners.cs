namespace Zarvel.Game.Player;

/// <summary>The corners of one face at which fighters may lean out.</summary>
public readonly record struct ActiveCorners(bool Left, bool Right, bool Face = false)
{
    public static ActiveCorners All => new(true, true);
}
