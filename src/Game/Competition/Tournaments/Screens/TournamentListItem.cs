namespace Zarvel.Game.Competition;

/// <summary>One tournament of the list, with the button that enters or plays it.</summary>
public sealed class TournamentListItem : Component
{
    public required UITournamentPrizes _prizesInfo;
    public required UITournamentDetails _detailsInfo;
    public required Button _enterButton;
    public required Button _playButton;

    [Inject] TournamentManager _tournamanetManager = null!;
    [Inject] TicketController _tickets = null!;
    Tournament _tournament = null!;
    Action? _onPlayCallBack;

    protected override void OnCreated()
    {
        _enterButton.Clicked += OnEnterTournamentRequest;
        _playButton.Clicked += OnPlayRequest;
    }

    public void SetData(TournamentDetailsInfo info)
    {
        _tournament = info.Tournament;
        _detailsInfo.SetInfo(info);
        _prizesInfo.SetPrizes(info.Prizes);
        _enterButton.Interactable = _tickets.Balance >= _tournament.TicketsRequiredAmount;
    }

    public void SetButtons(bool entered) => (_enterButton.Active, _playButton.Active) = (!entered, entered);

    public void AddPlayListener(Action callback) => _onPlayCallBack = callback;

    void OnEnterTournamentRequest()
    {
        EnterAndPlay();
        Log.Info($"<color=green> On Enter TournamentRequest {_tournament.Id} </color>");
    }

    void OnPlayRequest()
    {
        EnterAndPlay();
        Log.Info($"<color=green> On Play Tournament {_tournament.Id} </color>");
    }

    /// <summary>Entering a tournament that is entered only selects it.</summary>
    void EnterAndPlay() => _tournamanetManager.EnterTournament(_tournament.Id, entered =>
    {
        if (entered)
            _onPlayCallBack?.Invoke();
    });
}

/// <summary>Stands in the list for the tournament of a league that the player has not reached.</summary>
public sealed class TournamentListItemLocked : Component
{
    public required Label _detailsInfo;

    public void SetData(string leagueName) => _detailsInfo.Set($"Advance to <color=#FAFF00>{leagueName}</color> to unlock.");
}
