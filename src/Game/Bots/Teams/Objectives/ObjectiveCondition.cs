namespace Zarvel.Game.Bots;

/// <summary>Something that an objective waits for. This one never comes about.</summary>
public class ObjectiveCondition
{
    public virtual void OnInit() { }

    public virtual bool OnCheck() => false;
}

/// <summary>Holds while anybody, of either team, carries the ball.</summary>
public sealed class BallPickedUpCondition(BallManager ballManager) : ObjectiveCondition
{
    public override bool OnCheck() => ballManager.IsBallPickedUp;
}
