namespace Zarvel.Game.Bots;

/// <summary>One way for a team to play: which heroes it wants, and what each of its bots is to do.</summary>
public abstract class BrainTactic<T>(T teamBrain) where T : TeamBrain
{
    protected T TeamBrain => teamBrain;
    protected List<BrainUser> BrainUsers => teamBrain.BrainUsers;
    protected Ownership Team => teamBrain.Team;

    public virtual void Initialize() { }

    public virtual void Dispose() { }

    public abstract void ApplyTacticToTeam();

    /// <summary>For a bot that has finished its objective.</summary>
    public abstract void ApplyTacticToUser(BrainUser user);

    public abstract void PlanBotCharacters();
}

/// <summary>A tactic of the ball mode. It names fight zones by their index from team 1's end.</summary>
public abstract class BallModeBrainTactic(BallModeTeamBrain teamBrain, List<HeroType> heroTypes) : BrainTactic<BallModeTeamBrain>(teamBrain)
{
    [Inject] protected BallModeUtilities Utilities { get; private set; } = null!;

    protected static Dice Dice => App.Current.Random;

    protected IEnumerable<BrainUser> Bots => BrainUsers.Where(user => user.IsBot);

    /// <summary>None while the ball is in a base.</summary>
    protected int? ZoneWithBall => Utilities.GetZoneWithBall(Team, 0) is { } zone ? IndexOf(zone) : null;

    public override void PlanBotCharacters() =>
        BrainUtils.ApplyTeamCharacterTypes(TeamGenerator.Generate(BrainUsers.Count, heroTypes), BrainUsers);

    protected int FromOwnEnd(int steps) => IndexOf(Utilities.GetFirstAllyZone(Team, steps, includeBase: false));

    protected int FromEnemyEnd(int steps) => IndexOf(Utilities.GetLastEnemyZone(Team, -steps, includeBase: false));

    protected Vector3 PlaceOf(int zone) => Utilities.IndexToYardZone(zone, includeBase: false)!.SceneObject.Position;

    int IndexOf(YardZone zone) => Utilities.YardZoneToIndex(zone, includeBase: false);
}
