namespace Zarvel.Game.Bots;

/// <summary>What a team's planner wants of one bot, until it is done, its time is up or another takes its place.</summary>
public abstract class BotObjective
{
    bool _isInitialized;

    public bool Running { get; private set; }
    public bool Finished { get; private set; }
    public float ElapsedTime { get; private set; }

    /// <summary>In seconds; 0 for none.</summary>
    public float Timeout { get; init; }

    public BrainUser Owner { get; set; } = null!;

    public void Init()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        OnInit();
    }

    public void Enter()
    {
        if (Running)
            return;
        Init();
        (ElapsedTime, Running, Finished) = (0, true, false);
        OnEnter();
    }

    public void Update()
    {
        if (!Running)
            return;
        ElapsedTime += Time.Delta;
        OnUpdate();
        if (Timeout > 0 && ElapsedTime > Timeout)
            Finish();
    }

    public void Finish()
    {
        if (Finished)
            return;
        (Running, Finished) = (false, true);
        OnExit();
    }

    protected virtual void OnInit() { }

    protected virtual void OnEnter() { }

    protected virtual void OnExit() { }

    protected virtual void OnUpdate() { }

    protected void SetObjective(string name) => SetVariableValue("Objective", name);

    protected void SetVariableValue<T>(string name, T value) => Owner.BehaviorTree?.Set(name, value);
}

/// <summary>The words by which a tree tells the objectives apart.</summary>
public static class ObjectiveNames
{
    public const string GetTheBall = "GetTheBall";
    public const string RetrieveBall = "RetrieveBall";
    public const string Idle = "Idle";
    public const string GoToZoneSimple = "GoToZoneSimple";
    public const string GoToZoneCombatInCover = "GoToZoneCombatInCover";
}

/// <summary>Leaves the bot to itself.</summary>
public sealed class IdleObjective : BotObjective
{
    protected override void OnEnter() => SetObjective(ObjectiveNames.Idle);
}
