namespace Zarvel.Game.Bots;

/// <summary>Lets a bot think while it lives and the match is on, and makes it start afresh after every round.</summary>
public sealed class BotController : NetworkComponent
{
    TreeRunner? _behaviorTree;
    bool _gameEnded;

    /// <summary>Set by the tree while it fights; the bot then moves at its combat speed.</summary>
    public bool InCombat { get; set; }

    protected override void OnCreated()
    {
        _behaviorTree = Get<TreeRunner>();
        if (_behaviorTree is null)
            Log.Error("Bot should always have behaviour tree attached.", SceneObject);
        SetAIActive(false);
    }

    protected override void OnStartServer()
    {
        Register(this);
        SetAIActive(true);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnPlayerStateUpdatedEvent(PlayerStateUpdatedEvent e)
    {
        if (e.SceneObjectId == SceneObject.Id && !_gameEnded)
            SetAIActive(e.CurrentState == PlayerTeamController.PlayerState.Alive);
    }

    /// <summary>Some modes start a new game by themselves.</summary>
    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e) => _gameEnded = false;

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e) => RestartAI();

    [Subscribe]
    public void OnGameEndedEvent(GameEndedEvent e)
    {
        _gameEnded = true;
        SetAIActive(false);
    }

    public void SetAIActive(bool active) => _behaviorTree?.Enabled = active;

    public void RestartAI() => _behaviorTree?.Restart();
}
