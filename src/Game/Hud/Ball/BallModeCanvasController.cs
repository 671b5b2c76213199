namespace Zarvel.Game.Hud;

/// <summary>Says which side has got or dropped the ball, whenever it changes hands.</summary>
public sealed class BallModeCanvasController : BusComponent
{
    public required UIBallOwnershipInfo _uiBallOwnershipinfo;

    [Inject] BallOwnershipTracker _ballOwnershipTracker = null!;

    PlayerTeamController? _localPlayer;

    [Subscribe]
    public void OnPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => _localPlayer = e.LocalController;

    public void UpdateInfo()
    {
        if (_localPlayer is not { } local)
            return;
        if (_ballOwnershipTracker.CurrentPlayerWithBall is { } carrier)
            Tell(carrier, TeamPickedTheBall, EnemyTeamPickedTheBall);
        else if (_ballOwnershipTracker.LastPlayerWithBall is { } last)
            Tell(last, TeamDroppedTheBall, EnemyTeamDroppedTheBall);
        _uiBallOwnershipinfo.ShowInfo();

        void Tell(PlayerBallController fighter, Action ofTeam, Action ofEnemy) =>
            (fighter.TeamController.IsEnemy(local) ? ofEnemy : ofTeam)();
    }

    public void TeamPickedTheBall() => SetInfo(nameof(TeamPickedTheBall), teamGot: true);

    public void EnemyTeamPickedTheBall() => SetInfo(nameof(EnemyTeamPickedTheBall), enemyGot: true);

    public void TeamDroppedTheBall() => SetInfo(nameof(TeamDroppedTheBall), teamDropped: true);

    public void EnemyTeamDroppedTheBall() => SetInfo(nameof(EnemyTeamDroppedTheBall), enemyDropped: true);

    public void ResetDeafult() => SetInfo(nameof(ResetDeafult));

    protected override void OnCreated()
    {
        base.OnCreated();
        _ballOwnershipTracker.OnBallOwnershipChanged += UpdateInfo;
    }

    protected override void OnDestroyed()
    {
        _ballOwnershipTracker.OnBallOwnershipChanged -= UpdateInfo;
        base.OnDestroyed();
    }

    void SetInfo(string what, bool teamGot = false, bool enemyGot = false, bool teamDropped = false, bool enemyDropped = false)
    {
        Log.Info(what);
        _uiBallOwnershipinfo.SetGotTheBallInfo(enemyGot, teamGot);
        _uiBallOwnershipinfo.SetDroppedTheBallInfo(enemyDropped, teamDropped);
    }
}
