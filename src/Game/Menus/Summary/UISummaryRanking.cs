namespace Zarvel.Game.Menus;

/// <summary>Compares the local player with whoever is selected on the podium, and leaves the summary on OK.</summary>
public sealed class UISummaryRanking : BusComponent
{
    public required UIPlayerStats _playerStats;
    public required Button _okButton;

    /// <summary>For a match that no league or cup has booked.</summary>
    public required Widget _fameNote;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] MatchData _matchData = null!;
    [Inject] UILoadingScreen _loadingScreen = null!;
    [Inject] NewNetworkManager _networkManager = null!;
    [Inject] GameLauncher _gameLauncher = null!;

    /// <summary>Selecting himself, he is compared with the best opponent. His own team's header is always the blue one.</summary>
    [Subscribe]
    public void OnSummaryPlayerSelected(SummaryPlayerSelectedEvent e)
    {
        var selectedId = e.SelectedPosition.User?.Id;
        var localId = _userRepresentation.User.Id;
        var localTeam = _matchData.GetUserData(localId).TeamId == 2 ? 2 : 1;
        var local = _matchData.GetRankingData(localId);
        var other = selectedId == localId ? _matchData.GetBestPlayerInTeam(3 - localTeam, localId) : _matchData.GetRankingData(selectedId);
        if ((local ?? other) is { } first)
            _playerStats.Set(first, local is null ? null : other);
        _playerStats.SetHeaderStyle(_matchData.GetUserData(selectedId).TeamId == localTeam ? 1 : 2);
    }

    public void EndSummary()
    {
        _okButton.Interactable = false;
        _loadingScreen.ShowLoadHide(LoadClient(), instant: false);
    }

    protected override void OnStarted()
    {
        _playerStats.Show();
        _fameNote.Active = _gameLauncher.LastLaunchedGame is { MatchMetadata.MatchType: MatchType.None };
        _okButton.Clicked += EndSummary;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _okButton.RemoveAllListeners();
    }

    IEnumerator<Wait> LoadClient()
    {
        // Whom a server has brought here is still connected to it.
        _networkManager.OfflineScene = "";
        _networkManager.Stop();
        yield return Wait.For(Scenes.Load(ScenePaths.ClientLoading));
    }
}
