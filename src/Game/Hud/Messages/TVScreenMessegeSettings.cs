namespace Zarvel.Game.Hud;

/// <summary>The pace of the arena's screens, and their words for each achievement, the weightiest first.</summary>
public sealed record TVScreenMessegeSettings
{
    public required float MessegeShowdelay { get; init; }
    public required float BufferTimer { get; init; }
    public required TvMessege[] TvMesseges { get; init; }

    /// <summary>An empty row for a kind that has none.</summary>
    public TvMessege GetMessege(Achievements type) => TvMesseges.FirstWith(type, static row => row.Type) ?? new(type, "");

    /// <summary>What the screens say of a player who has achieved this.</summary>
    public sealed record TvMessege(Achievements Type, string Content);
}
