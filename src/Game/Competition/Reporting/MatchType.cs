namespace Zarvel.Game.Competition;

/// <summary>What a match counts for.</summary>
public enum MatchType
{
    None,
    League,
    Tournament,
}
