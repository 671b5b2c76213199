namespace Zarvel.Game.Services;

/// <summary>How often a second the game is stepped. The window draws pictures in between.</summary>
public sealed record FrameRateSettingsSO
{
    public int MenuFrameRate { get; init => field = Playable(value); } = 30;

    public int GameFrameRate { get; init => field = Playable(value); } = 45;

    static int Playable(int rate) => rate is >= 10 and <= 500 ? rate : throw new ArgumentException($"expected 10 to 500, found {rate}.");
}
