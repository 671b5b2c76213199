namespace Zarvel.Game.Competition;

/// <summary>Not built yet: the menus' front of the tournaments. None is offered, so none can be selected or entered.</summary>
public sealed class TournamentManager
{
    public event Action? OnChanged;

    public IReadOnlyList<Tournament> Tournaments { get; } = [];
    public Tournament? CurrentlySelectedTournament { get; private set; }
    public bool IsAvailable => Tournaments.Count > 0;
    public bool IsSet => CurrentlySelectedTournament is not null;

    public void SelectTournament(string? tournamentId)
    {
        CurrentlySelectedTournament = Tournaments.FirstOrDefault(tournament => tournament.Id == tournamentId);
        OnChanged?.Invoke();
    }

    public void EnterTournament(string tournamentId, Action<bool>? onDone) => onDone?.Invoke(false);
}
