/*
 * Keeps one tactic per ball state and lets the current one direct the team's bots. A change of
 * ball ownership picks the tactic and replans the whole team, a joining member replans it under
 * the current tactic, and a bot left without an objective gets a new one for itself alone.
 * Initialize has to come first, since it fills the dictionary that these paths index.
 */
namespace Zarvel.Game.Bots;

/// <summary>Picks its team's tactic by who has the ball, and plans anew whenever that changes or somebody joins.</summary>
public sealed class BallModeTeamBrain(Context diContainer, Ownership team, BallOwnershipTracker ballOwnershipTracker)
    : TeamBrain(diContainer, team)
{
    readonly Dictionary<Tactic, BallModeBrainTactic> _tacticsDictionary = [];

    public enum Tactic { PickUp, Defend, Attack }

    /// <summary>
    /// Starts as PickUp, the enum's zero value, so the brain plans for a loose ball until ownership
    /// changes.
    /// </summary>
    public Tactic CurrentTactic { get; private set; }
    public PlayerTeamController? PlayerWithBall { get; private set; }

    public override void Initialize()
    {
        base.Initialize();
        ballOwnershipTracker.OnBallOwnershipChanged += OnBallOwnershipChanged;
        AddTactic<BallModePickUpBrainTactic>(Tactic.PickUp);
        AddTactic<BallModeDefendBrainTactic>(Tactic.Defend);
        AddTactic<BallModeAttackBrainTactic>(Tactic.Attack);
    }

    public override void Dispose()
    {
        base.Dispose();
        foreach (var tactic in _tacticsDictionary.Values)
            tactic.Dispose();
        ballOwnershipTracker.OnBallOwnershipChanged -= OnBallOwnershipChanged;
    }

    protected override void OnUserJoinedTeam(BrainUser user) => Plan();

    protected override void OnUserFinishedObjective(BrainUser user) => _tacticsDictionary[CurrentTactic].ApplyTacticToUser(user);

    void AddTactic<T>(Tactic key) where T : BallModeBrainTactic => (_tacticsDictionary[key] = DiContainer.Make<T>(this)).Initialize();

    void OnBallOwnershipChanged()
    {
        PlayerWithBall = ballOwnershipTracker.CurrentPlayerWithBall?.TeamController;
        var tactic = PlayerWithBall is null ? Tactic.PickUp : PlayerWithBall.Team == Team ? Tactic.Attack : Tactic.Defend;
        // The carrier is stored before this return, so a pass between teammates changes
        // PlayerWithBall while the bots keep their running objectives.
        if (tactic == CurrentTactic)
            return;
        CurrentTactic = tactic;
        Plan();
    }

    void Plan()
    {
        _tacticsDictionary[CurrentTactic].PlanBotCharacters();
        _tacticsDictionary[CurrentTactic].ApplyTacticToTeam();
    }
}
