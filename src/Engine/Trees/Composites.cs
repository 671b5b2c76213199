namespace Zarvel.Engine;

/// <summary>The nodes that steer other nodes. Trees name them; code has no use for them.</summary>
static class Composites
{
    /// <summary>A node with children.</summary>
    internal abstract class Composite : TreeTask
    {
        public virtual (int Least, int Most) ChildCount => (1, int.MaxValue);
    }

    /// <summary>Runs its children in order and fails with the first that fails.</summary>
    internal class Sequence : Composite
    {
        protected int Current { get; private set; }

        protected override void OnStart() => Current = 0;

        protected override TreeStatus OnUpdate()
        {
            for (; Current < Children.Length; Current++)
            {
                var status = Children[Current].Tick();
                if (status != TreeStatus.Success)
                    return status;
            }
            return TreeStatus.Success;
        }
    }

    /// <summary>
    /// A sequence whose leading conditions are tested every tick. It fails as soon as one of them does,
    /// and in a selector it takes over from a later sibling as soon as all of them hold.
    /// </summary>
    internal sealed class While : Sequence
    {
        public bool ConditionsHold()
        {
            for (var i = 0; i < Children.Length && Children[i].IsTest; i++)
            {
                if (Children[i].Tick() != TreeStatus.Success)
                    return false;
            }
            return true;
        }

        protected override TreeStatus OnUpdate() => Current > 0 && !ConditionsHold() ? TreeStatus.Failure : base.OnUpdate();
    }

    /// <summary>A sequence that begins anew in the next tick when it fails, so that it only ever ends in success.</summary>
    internal sealed class Until : Sequence
    {
        protected override TreeStatus OnUpdate()
        {
            var status = base.OnUpdate();
            if (status != TreeStatus.Failure)
                return status;

            OnStart();
            return TreeStatus.Running;
        }
    }

    /// <summary>Tries its children in order and succeeds with the first that succeeds.</summary>
    internal class Selector : Composite
    {
        int _current;

        protected override void OnStart() => _current = 0;

        protected override TreeStatus OnUpdate()
        {
            for (var i = 0; i < _current; i++)
            {
                if (Children[i] is While earlier && earlier.ConditionsHold())
                {
                    Children[_current].Stop();
                    _current = i;
                }
            }

            for (; _current < Children.Length; _current++)
            {
                var status = Children[_current].Tick();
                if (status != TreeStatus.Failure)
                    return status;
            }
            return TreeStatus.Failure;
        }
    }

    /// <summary>A selector that shuffles its children each time it is entered.</summary>
    internal sealed class RandomSelector : Selector
    {
        protected override void OnStart()
        {
            base.OnStart();
            App.Current.Random.Shuffle(Children);
        }
    }

    /// <summary>Runs all children side by side; fails when one fails, succeeds when all have.</summary>
    internal sealed class Parallel : Composite
    {
        bool _first;

        protected override void OnStart() => _first = true;

        protected override TreeStatus OnUpdate()
        {
            var running = false;
            foreach (var child in Children)
            {
                if (!_first && !child.IsRunning)
                    continue;

                if (child.Tick() == TreeStatus.Failure)
                    return TreeStatus.Failure;
                running |= child.IsRunning;
            }

            _first = false;
            return running ? TreeStatus.Running : TreeStatus.Success;
        }
    }

    /// <summary>Runs all children side by side and ends as the first of them ends.</summary>
    internal sealed class Race : Composite
    {
        protected override TreeStatus OnUpdate()
        {
            foreach (var child in Children)
            {
                var status = child.Tick();
                if (status != TreeStatus.Running)
                    return status;
            }
            return TreeStatus.Running;
        }
    }

    /// <summary>Repeats its child whatever it answers, at most once a tick.</summary>
    internal sealed class Forever : Composite
    {
        public override (int Least, int Most) ChildCount => (1, 1);

        protected override TreeStatus OnUpdate()
        {
            Children[0].Tick();
            return TreeStatus.Running;
        }
    }

    /// <summary>Turns its child's success into failure and the other way round.</summary>
    internal sealed class Not : Composite
    {
        public override (int Least, int Most) ChildCount => (1, 1);

        internal override bool IsTest => Children[0].IsTest;

        protected override TreeStatus OnUpdate()
        {
            var status = Children[0].Tick();
            return status == TreeStatus.Running ? status : SuccessIf(status == TreeStatus.Failure);
        }
    }

    /// <summary>Succeeds however its child ends, and at once when it has none.</summary>
    internal sealed class Succeed : Composite
    {
        public override (int Least, int Most) ChildCount => (0, 1);

        protected override TreeStatus OnUpdate() =>
            Children is [var child] && child.Tick() == TreeStatus.Running ? TreeStatus.Running : TreeStatus.Success;
    }
}
