namespace Zarvel.Game.Competition;

/// <summary>The names that simulated players get first.</summary>
public sealed record ProfileNamesSO
{
    public string[] Names { get; init; } = [];
}
