namespace Zarvel.Game.Competition;

/// <summary>Not built yet: remembers across restarts which tournament the player follows. He follows none.</summary>
public sealed class TournamentActivityTracker
{
    public Tournament? SelectedTournament => null;
}
