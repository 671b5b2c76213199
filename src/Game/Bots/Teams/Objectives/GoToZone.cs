namespace Zarvel.Game.Bots;

/// <summary>Get to a fight zone, counted from team 1's end.</summary>
public abstract class GoToZone(string name) : BotObjective
{
    const int NotSet = -1;

    [Inject] YardModeManager _yardModeManager = null!;

    public int Zone { get; set; } = NotSet;
    public bool CompleteOnArrive { get; init; }

    protected override void OnEnter()
    {
        if (Zone == NotSet)
            Log.Error("Zone not set", Owner.TeamController);
        SetVariableValue("TargetZoneIndex", Zone);
        SetObjective(name);
    }

    protected override void OnUpdate()
    {
        if (CompleteOnArrive && Zone != NotSet && _yardModeManager.YardZonesOnly[Zone].IsPointInZone(Owner.Position))
            Finish();
    }

    protected override void OnExit() => Zone = NotSet;
}

/// <summary>Run there, whoever is in the way.</summary>
public sealed class GoToZoneSimpleObjective() : GoToZone(ObjectiveNames.GoToZoneSimple);

/// <summary>Fight one's way there from cover to cover.</summary>
public sealed class GoToZoneCombatInCoverObjective() : GoToZone(ObjectiveNames.GoToZoneCombatInCover);
