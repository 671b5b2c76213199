namespace Zarvel.Game.Bots;

/// <summary>Fetch the loose ball; it is over as soon as anybody has it.</summary>
public sealed class GetTheBallObjective : BotObjective
{
    [Inject] BallManager _ballManager = null!;

    protected override void OnEnter() => SetObjective(ObjectiveNames.GetTheBall);

    protected override void OnUpdate()
    {
        if (_ballManager.IsBallPickedUp)
            Finish();
    }
}

/// <summary>Hunt the enemy who carries the ball.</summary>
public sealed class RetrieveBallObjective : BotObjective
{
    protected override void OnEnter() => SetObjective(ObjectiveNames.RetrieveBall);
}
