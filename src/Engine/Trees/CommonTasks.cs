namespace Zarvel.Engine;

/// <summary>The leaves that every tree may use: waiting, chance, and comparing and setting variables.</summary>
static class CommonTasks
{
    /// <summary>Succeeds after a random number of seconds between the two, or after <c>_min</c> when no more is allowed.</summary>
    internal sealed class Wait : TreeAction
    {
        readonly Shared<float> _min = new();
        readonly Shared<float> _max = new();
        float _end;

        protected override void OnStart() => _end = Time.Now + App.Current.Random.Range(_min.Value, Math.Max(_min.Value, _max.Value));

        protected override TreeStatus OnUpdate() => Time.Now >= _end ? TreeStatus.Success : TreeStatus.Running;
    }

    /// <summary>Succeeds by luck. It is no condition, since asking twice gives two answers.</summary>
    internal sealed class Chance : TreeAction
    {
        readonly Shared<float> _probability = 0.5f;

        protected override TreeStatus OnUpdate() => SuccessIf(App.Current.Random.Value <= _probability.Value);
    }

    /// <summary>Holds when two values are equal.</summary>
    internal abstract class Same<T> : TreeCondition
    {
        readonly Shared<T> _a = new();
        readonly Shared<T> _b = new();

        protected override bool Holds() => EqualityComparer<T>.Default.Equals(_a.Value, _b.Value);
    }

    internal sealed class SameInt : Same<int>;

    internal sealed class SameText : Same<string>;

    internal sealed class SameObject : Same<SceneObject?>;

    /// <summary>Holds when a number is large enough.</summary>
    internal sealed class IntAtLeast : TreeCondition
    {
        readonly Shared<int> _value = new();
        readonly Shared<int> _least = new();

        protected override bool Holds() => _value.Value >= _least.Value;
    }

    /// <summary>Writes a constant or another variable into a variable; without <c>_from</c> it clears it.</summary>
    internal abstract class Copy<T> : TreeAction
    {
        readonly Shared<T> _from = new();
        readonly Shared<T> _to = new();

        protected override TreeStatus OnUpdate()
        {
            _to.Value = _from.Value;
            return TreeStatus.Success;
        }
    }

    internal sealed class CopyInt : Copy<int>;

    internal sealed class CopyFloat : Copy<float>;

    internal sealed class CopyObject : Copy<SceneObject?>;

    /// <summary>Notes the time.</summary>
    internal sealed class SetNow : TreeAction
    {
        readonly Shared<float> _to = new();

        protected override TreeStatus OnUpdate()
        {
            _to.Value = Time.Now;
            return TreeStatus.Success;
        }
    }

    /// <summary>Holds when a noted time lies at least so many seconds back.</summary>
    internal sealed class TimePassed : TreeCondition
    {
        readonly Shared<float> _since = new();
        readonly Shared<float> _seconds = new();

        protected override bool Holds() => Time.Now - _since.Value >= _seconds.Value;
    }
}
