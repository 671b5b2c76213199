/*
 * This is the server's entry for one fighter, which VisibilityManager creates at the first event
 * about him. In each frame the manager drops lost seers, renews the seen mark if he is seen with
 * the ball, and then counts both marks down. Results leave through the setters of his visibility
 * component, which sync them.
 */
namespace Zarvel.Game.Combat;

public sealed partial class VisibilityManager
{
    /// <summary>Who sees one fighter, and how long his marks still run.</summary>
    public sealed class VisibilityData(PlayerVisibilityComponent fighter)
    {
        public PlayerVisibilityComponent VisibilityComponent => fighter;
        public PlayerBallController? BallController { get; } = fighter.Get<PlayerBallController>();
        public List<PlayerVisibilityComponent> SeenBy { get; } = [];
        PlayerVitals Vitals { get; } = fighter.SceneObject.Need<PlayerVitals>();

        /// <summary>The seconds that are left of each mark, and the length that it last started with.</summary>
        public float VisibilityTime { get; private set; }
        public float ScanTime { get; private set; }
        public float MaxVisibilityTime { get; private set; }
        public float MaxScanTime { get; private set; }

        public bool Scanned => ScanTime > 0;
        public bool WasVisibleWithBall { get; private set; }
        public bool Seen => SeenBy.Count > 0;
        public bool Lives => Vitals.IsAlive;
        public bool HasBall => BallController is { HasBall: true };

        public bool Visible() => Seen;

        public void SetSeenBy(PlayerVisibilityComponent seer, bool visible)
        {
            // Reports from his own team do not count, so Seen speaks of enemies only.
            if (seer.TeamId == fighter.TeamId)
                return;

            SeenBy.Remove(seer);
            if (visible)
                SeenBy.Add(seer);
            fighter.SetVisible(Seen);
        }

        /// <summary>Whose game has crashed cannot tell that he has lost sight.</summary>
        public void ForgetGoneSeers()
        {
            // A seer who has stopped keeping watch, for example by falling, is dropped as well as
            // one who no longer exists.
            if (SeenBy.RemoveAll(static seer => !seer.Exists() || !seer.KeepsWatch) > 0)
                fighter.SetVisible(Seen);
        }

        /// <summary>This mark shows only on a ball carrier.</summary>
        public void MarkSeen(float seconds)
        {
            // Renewed in each frame of sight: 2.98 s left goes back to 3, so the full time runs
            // from the last sighting. A shorter time never cuts a longer mark.
            if (seconds > VisibilityTime)
                VisibilityTime = MaxVisibilityTime = seconds;
            // Judged at every call, even if the time was not extended, so a marking without the
            // ball clears the flag.
            SetSeenMark(HasBall);
        }

        public void MarkScanned(float seconds)
        {
            if (seconds > ScanTime)
                ScanTime = MaxScanTime = seconds;
            fighter.SetScan(true);
        }

        public void CountDown(float seconds)
        {
            // The check before the subtraction lets the flag be cleared once, in the step that
            // reaches zero. An infinite step, as the manager passes for the dead, ends both marks
            // at once.
            if (Scanned && (ScanTime = Math.Max(ScanTime - seconds, 0)) == 0)
                fighter.SetScan(false);
            if (VisibilityTime > 0 && (VisibilityTime = Math.Max(VisibilityTime - seconds, 0)) == 0)
                SetSeenMark(false);

            // The mark with more time left decides, and a tie goes to the scan: 2 of 3 s seen
            // against 1 of 5 s scanned gives 2/3.
            var (left, length) = VisibilityTime > ScanTime ? (VisibilityTime, MaxVisibilityTime) : (ScanTime, MaxScanTime);
            // Length 0 means that the chosen mark was never set, and gives 1. The small floor
            // keeps the share of a mark that has run out just above zero.
            var progress = length == 0 ? 1 : Math.Max(left, 0.0001f) / length;
            if (progress != fighter.VisibilityProgress)
                fighter.SetProgress(progress);
        }

        void SetSeenMark(bool seen)
        {
            WasVisibleWithBall = seen;
            fighter.SetWasVisible(seen);
        }
    }
}
