/*
 * Keeps the enemies who see one fighter and two countdowns, and passes each outcome to his
 * visibility component. Changes to the seers set his visible state, MarkSeen and MarkScanned start
 * the countdowns, and CountDown has to be called regularly to end them and to publish the
 * progress.
 */
namespace Zarvel.Game.Combat;

/// <summary>Who sees one fighter, and how long his marks still run.</summary>
public sealed class VisibilityData(PlayerVisibilityComponent fighter)
{
    readonly PlayerBallController? _ballController = fighter.Get<PlayerBallController>();
    readonly List<PlayerVisibilityComponent> _seenBy = [];
    /// <summary>
    /// Mark is a mutable struct: made readonly, these fields would be changed only as copies and
    /// the countdown would be lost.
    /// </summary>
    Mark _seenMark;
    Mark _scanMark;

    public PlayerVisibilityComponent VisibilityComponent => fighter;
    public bool Seen => _seenBy.Count > 0;
    public bool HasBall => _ballController is { HasBall: true };

    public void SetSeenBy(PlayerVisibilityComponent seer, bool visible)
    {
        if (seer.TeamId == fighter.TeamId)
            return;

        // Removing before adding keeps a seer in the list once, however often he reports.
        _seenBy.Remove(seer);
        if (visible)
            _seenBy.Add(seer);
        fighter.SetVisible(Seen);
    }

    public void ForgetGoneSeers()
    {
        if (_seenBy.RemoveAll(static seer => !seer.Exists()) > 0)
            fighter.SetVisible(Seen);
    }

    /// <summary>This mark shows only on a ball carrier.</summary>
    public void MarkSeen(float seconds)
    {
        _seenMark.Extend(seconds);
        fighter.SetWasVisible(HasBall);
    }

    public void MarkScanned(float seconds)
    {
        _scanMark.Extend(seconds);
        fighter.SetScan(true);
    }

    public void CountDown(float seconds)
    {
        if (_scanMark.RunsOut(seconds))
            fighter.SetScan(false);
        if (_seenMark.RunsOut(seconds))
            fighter.SetWasVisible(false);

        var progress = (_seenMark.Left > _scanMark.Left ? _seenMark : _scanMark).Share;
        if (progress != fighter.VisibilityProgress)
            fighter.SetProgress(progress);
    }

    struct Mark
    {
        float _length;

        public float Left { get; private set; }

        /// <summary>
        /// A mark that was never set has length 0 and counts as full, which avoids dividing by
        /// zero.
        /// </summary>
        public readonly float Share => _length == 0 ? 1 : Math.Max(Left, 0.0001f) / _length;

        /// <summary>
        /// Only a longer time restarts the mark: with 2 s left, 3 s makes it 3 of 3, while 1 s
        /// changes nothing.
        /// </summary>
        public void Extend(float seconds)
        {
            if (seconds > Left)
                Left = _length = seconds;
        }

        /// <summary>
        /// True only in the call that reaches zero, so the flag is cleared once.
        /// </summary>
        public bool RunsOut(float seconds)
        {
            if (Left <= 0)
                return false;

            Left = Math.Max(Left - seconds, 0);
            return Left == 0;
        }
    }
}
