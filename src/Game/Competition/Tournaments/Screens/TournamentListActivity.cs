/*
 * Draws one item for each league tournament and keeps the list current while the screen lives. A
 * change in the manager rebuilds all items, a change of tickets only rewrites the balance. When an
 * item reports that its tournament was entered, PlayRequest closes the screen and posts the
 * request to play.
 */
namespace Zarvel.Game.Competition;

/// <summary>Lists the tournaments with their prices and prizes; entering one leads straight on to playing it.</summary>
public sealed class TournamentListActivity : Component
{
    public const string Path = "UI/Activities/TournamentListActivity";

    const int BestPlayers = 3;

    public required Template<TournamentListItem> _itemTemplate;
    public required Widget _container;
    public required Label _myTickets;

    [Inject] Context _instantiator = null!;
    [Inject] Activity _activity = null!;
    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] LeagueAndTournamentNamesSO _leagueAndTournamentNamesSo = null!;
    [Inject] TournamentPrizesSettings _prizesSettings = null!;
    [Inject] TicketController _controller = null!;

    protected override void OnStarted()
    {
        _tournamentManager.OnChanged += Refresh;
        _controller.OnChange += SetUpTickets;
        // The events tell only of later changes, so the first fill is done by hand.
        Refresh();
    }

    protected override void OnDestroyed()
    {
        // Both handlers touch this screen's widgets, so they must not be called once it is gone.
        _tournamentManager.OnChanged -= Refresh;
        _controller.OnChange -= SetUpTickets;
    }

    void Refresh()
    {
        SetUpTickets();
        // Clears the old items first, or each change would list the tournaments once more.
        _container.SceneObject.DestroyChildren();
        foreach (var tournament in _tournamentManager.Tournaments.OfType<LeagueEliminations>())
        {
            var item = _instantiator.Create(_itemTemplate, _container.SceneObject);
            var name = _leagueAndTournamentNamesSo.GetTournament(tournament.LeagueType);
            item.SetData(new(name, BestPlayers, tournament, _prizesSettings.GetPrizes(tournament.Id)));
            item.SetButtons(tournament.Entered);
            // The item calls this only after EnterTournament has reported success.
            item.AddPlayListener(PlayRequest);
        }
    }

    void SetUpTickets() => _myTickets.Set(_controller.Balance);

    void PlayRequest()
    {
        _activity.Finish();
        Post(new PlayTournamentRequest());
    }
}
