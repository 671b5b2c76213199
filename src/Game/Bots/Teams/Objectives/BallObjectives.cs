namespace Zarvel.Game.Bots;

/// <summary>Fetch the loose ball; it is over as soon as anybody has it.</summary>
public sealed class GetTheBallObjective : BotObjective
{
    [Inject] BallManager _ballManager = null!;

    ObjectiveCondition PickedUp => field ??= new BallPickedUpCondition(_ballManager);

    protected override void OnInit() => PickedUp.OnInit();

    protected override void OnEnter() => SetObjective(ObjectiveNames.GetTheBall);

    protected override void OnUpdate()
    {
        if (PickedUp.OnCheck())
            Finish();
    }
}

/// <summary>Hunt the enemy who carries the ball.</summary>
public sealed class RetrieveBallObjective : BotObjective
{
    protected override void OnEnter() => SetObjective(ObjectiveNames.RetrieveBall);
}
