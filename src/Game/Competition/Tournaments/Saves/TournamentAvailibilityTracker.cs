namespace Zarvel.Game.Competition;

/// <summary>Keeps on disk what the player has been told of tournaments.</summary>
public sealed class TournamentAvailibilityTracker() : SavedRecord<TournamentMetaDataContainer>("TournamentAvailibility", indented: true);

/// <summary>Empty until something was told.</summary>
public sealed class TournamentMetaDataContainer
{
    public TournamentMetaData? Meta;
}

/// <summary>What the player has been told.</summary>
public sealed class TournamentMetaData
{
    public bool WasFirstTimeTournamentAvailbilityShown;
}
