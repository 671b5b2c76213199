namespace Zarvel.Game.Bots;

/// <summary>Holds when a variable holds an object.</summary>
public sealed class IsSceneObjectNotNull : TreeCondition
{
    readonly Shared<SceneObject?> variable = new();

    protected override bool Holds() => variable.Value is not null;
}

/// <summary>Holds when an object is at most so far away.</summary>
public sealed class IsInRange : TreeCondition
{
    readonly Shared<SceneObject?> _targetSceneObject = new();
    readonly Shared<float> _range = new();

    protected override bool Holds() =>
        _targetSceneObject.Value is { } target && Vector3.Distance(SceneObject.Position, target.Position) <= _range.Value;
}

/// <summary>Holds when a target is near enough to be shot at.</summary>
public sealed class IsInShootingRange : TreeCondition
{
    readonly Shared<SceneObject?> _targetObject = new();
    readonly Shared<float> _range = 20;

    protected override bool Holds() =>
        _targetObject.Value is { } target && Vector3.Distance(SceneObject.Position, target.Position) <= _range.Value;
}

/// <summary>Holds when a target was last seen at least so many seconds ago; the tree keeps the time.</summary>
public sealed class TargetNotSeenForTime : TreeCondition
{
    readonly Shared<SceneObject?> _targetObject = new();
    readonly Shared<float> _lastSeenTime = new();
    readonly Shared<float> _notSeenTriggerDuration = new();

    protected override bool Holds() => _targetObject.Value is not null && Time.Now - _lastSeenTime.Value >= _notSeenTriggerDuration.Value;
}

/// <summary>Says yes at most once in five seconds of a fight, and then writes where the target is. Asking uses the yes up.</summary>
public sealed class ShouldThrowFragGrenade : TreeCondition
{
    const float SecondsBetweenThrows = 5;

    readonly Shared<SceneObject?> _targetObject = new();
    readonly Shared<Vector3> _outTarget = new();

    float _lastThrowTime;

    BotController Bot => field ??= SceneObject.Need<BotController>();

    protected override bool Holds()
    {
        if (Time.Now - _lastThrowTime <= SecondsBetweenThrows || _targetObject.Value is not { } target || !Bot.InCombat)
            return false;

        _outTarget.Value = target.Position;
        _lastThrowTime = Time.Now;
        return true;
    }
}
