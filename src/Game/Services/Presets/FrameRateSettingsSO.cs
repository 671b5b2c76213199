namespace Zarvel.Game.Services;

/// <summary>How often a second the game is stepped. The window draws pictures in between.</summary>
public sealed record FrameRateSettingsSO
{
    public int MenuFrameRate { get; init; } = 30;

    public int GameFrameRate { get; init; } = 45;
}
