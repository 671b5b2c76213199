namespace Zarvel.Game.Bots;

/// <summary>Runs a planner for each team on the server. Only the ball mode has any; elsewhere each bot decides alone.</summary>
public sealed class GameBrain : NetworkComponent, IFrameStep
{
    [Inject] Context _diContainer = null!;
    [Inject] GameModeBase _gameMode = null!;

    public TeamBrain? BlueTeamBrain { get; private set; }
    public TeamBrain? RedTeamBrain { get; private set; }

    public void FrameStep()
    {
        if (!IsServer)
            return;
        BlueTeamBrain?.Update();
        RedTeamBrain?.Update();
    }

    protected override void OnStartServer()
    {
        if (_gameMode.GameModeType == GameModeType.YardModeBall)
            (BlueTeamBrain, RedTeamBrain) = (CreateBrain(Ownership.Team1), CreateBrain(Ownership.Team2));
    }

    protected override void OnDestroyed()
    {
        BlueTeamBrain?.Dispose();
        RedTeamBrain?.Dispose();
    }

    BallModeTeamBrain CreateBrain(Ownership team)
    {
        var brain = _diContainer.Make<BallModeTeamBrain>(team);
        brain.Initialize();
        return brain;
    }
}
