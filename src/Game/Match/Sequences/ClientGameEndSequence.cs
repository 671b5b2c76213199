namespace Zarvel.Game.Match;

/// <summary>Takes a client out of a finished match. It must not sit on a networked object, which stopping the network removes.</summary>
public sealed class ClientGameEndSequence : BusComponent
{
    const float SecondsOfVictoryCanvas = 2;
    const float SecondsWithoutAServer = 10;

    [Inject] readonly FadePanel _fadePanel = null!;
    [Inject] readonly GameLaunchSettings? _launchSettings = null;
    [Inject] readonly GameModeBase _gameMode = null!;
    [Inject] readonly ScenesSO _scenes = null!;
    [Inject] readonly NewNetworkManager? _networkManager = null;
    [Inject] readonly UIToastMessage _toast = null!;
    Routine? _wayOut;

    public required UIVictoryCanvas VictoryCanvas { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();

        // A guest whom the server has taken along from a finished match needs his way back again.
        if (_networkManager is { OfflineScene: "" } && NetworkManager.IsClient && !NetworkManager.IsServer)
            _networkManager.OfflineScene = _scenes.DefaultOffline;
    }

    /// <summary>Only somebody who joins a player who was alone makes a server leave a match that still goes on.</summary>
    protected override void OnDestroyed()
    {
        if (_gameMode.GameInProgress && NetworkManager.ServerConnection is { IsLocal: false, IsOpen: true })
            _toast.Show("Now there are two of you: the match begins anew");
        base.OnDestroyed();
    }

    /// <summary>Unlike the server's own event this one reaches remote clients too.</summary>
    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        if (LocalPlayerTeamController.LocalController is { JoinedTeam: true } local)
            VictoryCanvas.SetVictoryDefeat(local.TeamId == e.WinnerTeamId);
        if (!_gameMode.EndsWithSummary)
        {
            VictoryCanvas.Show();
            return;
        }

        // A host may leave before its guests do; losing it must not send them past their summary.
        _networkManager?.OfflineScene = "";
        _wayOut ??= Run(LeaveIfStranded());
    }

    /// <summary>A mode without a summary has begun its next game.</summary>
    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => VictoryCanvas.Hide();

    public void Play()
    {
        VictoryCanvas.Show();
        this.RunAfter(SecondsOfVictoryCanvas, LeaveForSummary);

        void LeaveForSummary() => LeaveFor(_launchSettings is { SummaryScene: not "" and var own } ? own : _scenes.Default.Summary);
    }

    public void InstantGoToClientScene() => LeaveFor(ScenePaths.ClientLoading);

    /// <summary>A server may announce the end and then go away or stall, without the call that leads on to the summary.</summary>
    IEnumerator<Wait> LeaveIfStranded()
    {
        var latest = Time.RealNow + SecondsWithoutAServer;
        while (NetworkManager.IsServer || (NetworkManager.IsClient && Time.RealNow < latest))
            yield return Wait.Frame;

        yield return Wait.RealSeconds(SecondsWithoutAServer);
        InstantGoToClientScene();
    }

    void LeaveFor(string scene)
    {
        if (_networkManager is null)
            return;

        // Stopping would load the offline scene otherwise.
        _networkManager.OfflineScene = "";
        _networkManager.Stop();
        _fadePanel.FadeInAndFadeOut(ChangeScene(scene), instant: false);
    }

    static IEnumerator<Wait> ChangeScene(string scene)
    {
        Analytics.Event("ChangeScene", "Scene", scene);
        yield return Wait.For(Scenes.Load(scene));
        Analytics.Event("ChangeSceneComplete", "Scene", scene);
    }
}
