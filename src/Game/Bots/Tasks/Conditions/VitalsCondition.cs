namespace Zarvel.Game.Bots;

/// <summary>A question about a player's life; without a player the answer is no.</summary>
public abstract class VitalsCondition : TreeCondition
{
    readonly Shared<SceneObject?> _target = new();
    PlayerVitals? _vitals;

    protected abstract bool Holds(PlayerVitals vitals);

    protected sealed override bool Holds()
    {
        if (_target.Value is not { } target)
            return false;
        if (_vitals?.SceneObject != target || !_vitals.Exists())
            _vitals = target.Get<PlayerVitals>();
        if (_vitals is not null)
            return Holds(_vitals);

        Log.Error("Target doesn't have PlayerVitals attached.", target);
        return false;
    }
}

/// <summary>Holds while the player lives.</summary>
public sealed class IsPlayerAlive : VitalsCondition
{
    protected override bool Holds(PlayerVitals vitals) => vitals.IsAlive;
}

/// <summary>Holds while the player has at most so much health.</summary>
public sealed class IsPlayerHealthBelow : VitalsCondition
{
    readonly Shared<float> _healthThreshold = 25;

    protected override bool Holds(PlayerVitals vitals) => vitals.CurrentHealth <= _healthThreshold.Value;
}
