/*
 * Turns a velocity into a walk cycle and lays it over the pose handed in. Apply advances the phase
 * by the way covered, measures the cycle in a Stride, sets the two feet half a cycle apart with
 * PlaceFoot, and lets Sway move hips, chest and hands in time with them. The changes fade with
 * Stride.Weight, so the idle pose returns as the speed drops. Phase and backing carry over between
 * calls, so each body needs a Gait of its own.
 */
using static System.Single;

namespace Zarvel.Engine;

/// <summary>
/// Walking, running, strafing and backing as one formula laid over an idle pose.
/// It is driven by the distance travelled, so a planted foot does not slide.
/// </summary>
public sealed class Gait
{
    const float Radians = Maths.DegreesToRadians;
    const float StillSpeed = 0.01f;
    const float AudibleSpeed = 0.5f;

    /// <summary>
    /// Place in the cycle, from 0 up to 1: the left foot comes down at 0, the right one at 0.5.
    /// </summary>
    float _phase;
    float _backing;

    /// <summary>Whether a foot came down during the last <see cref="Apply"/>.</summary>
    public bool Stepped { get; private set; }

    /// <param name="velocity">In the body's frame: x to the right, y ahead.</param>
    /// <param name="crouch">0 to 1: short, low steps.</param>
    /// <param name="aim">0 to 1: keeps the upper body steady.</param>
    public void Apply(ref BodyPose pose, Vector2 velocity, float crouch, float aim, float seconds)
    {
        var speed = velocity.Length();
        // Backing begins once the way points more than about 14 degrees behind sideways. The ramp
        // of 0.16 seconds keeps the hips from snapping round, and it runs back to 0 while the body
        // stands still.
        _backing = Clamp(_backing + ((velocity.Y < -0.25f * speed ? seconds : -seconds) / 0.16f), 0, 1);
        Stepped = false;
        if (speed < StillSpeed)
            return;

        var stride = new Stride(velocity, speed, crouch, Maths.SmoothStep(_backing));
        var phase = _phase + (speed * seconds / stride.Length);
        // Compared before the phase is wrapped, so that the left foot's landing counts too: 0.95
        // to 1.02 goes from 1 to 2.
        Stepped = speed > AudibleSpeed && (int)(2 * phase) != (int)(2 * _phase);
        _phase = phase - Floor(phase);

        PlaceFoot(ref pose.Left, stride, _phase, -1);
        PlaceFoot(ref pose.Right, stride, _phase < 0.5f ? _phase + 0.5f : _phase - 0.5f, 1);

        // Without this the legs cut through each other when strafing.
        pose.Knees = Vector2.Lerp(pose.Knees, new Vector2(3 - (0.55f * stride.Turn), 3 + (0.55f * stride.Turn)), stride.Weight);
        Sway(ref pose, stride, aim);
    }

    /// <summary>
    /// The foot is on the ground up to GroundShare of its phase and in the air after that. Both
    /// branches agree on its place where they meet, so it does not jump.
    /// </summary>
    static void PlaceFoot(ref FootPose foot, in Stride stride, float phase, float side)
    {
        var (run, crouch) = (stride.Run, stride.Crouch);
        var onGround = stride.Length * stride.GroundShare;
        var landing = (onGround * Lerp(0.46f, 0.38f, run)) + (0.12f * Max(0, -stride.Ahead)) + (0.1f * crouch * Max(0, stride.Ahead));
        var track = Lerp(0.085f, 0.06f, run) + (0.05f * crouch) + (0.06f * stride.Aside);
        var pushOff = Lerp(24, 48, run);
        var heelStrike = -14 * (1 - run);
        float along, height, pitch;
        if (phase < stride.GroundShare)
        {
            var share = phase / stride.GroundShare;
            // The foot goes back by just the distance the body moves on. At speed 1, upright, a
            // Length of 1.2 and a GroundShare of 0.59 make that 0.708.
            along = landing - (onGround * share);
            height = 0;
            pitch = stride.Ahead > 0
                ? (heelStrike * (1 - Min(share / 0.18f, 1))) + (pushOff * Maths.SmoothStep((2 * share) - 1))
                : 0.6f * pushOff * Maths.SmoothStep(1 - (share / 0.45f));
        }
        else
        {
            var share = (phase - stride.GroundShare) / (1 - stride.GroundShare);
            var kick = Lerp(34, 74, run) * (1 - (0.4f * crouch));
            var tangent = -0.35f * (stride.Length - onGround);
            // The last term makes the foot start and end its swing moving backwards at 35% of its
            // pace on the ground, which softens lift-off and landing. It is 0 at both ends, so the
            // places still meet.
            along = landing - onGround + (onGround * Maths.SmoothStep(share)) + (tangent * share * (1 - share) * (1 - (2 * share)));
            // A power below 1 puts the top of the arc early: at a share of 0.42 when walking, 0.33
            // when running.
            height = Lerp(0.07f, 0.23f, run) * (1 - (0.35f * crouch)) * Sin(Pi * Pow(share, Lerp(0.8f, 0.62f, run)));
            track += 0.1f * stride.Aside * (1 - (0.25f * crouch)) * Sin(Pi * share);
            pitch = stride.Ahead <= 0 ? 0.6f * pushOff * Maths.SmoothStep(share)
                : share < 0.3f ? Lerp(pushOff, kick, Maths.SmoothStep(share / 0.3f))
                : Lerp(kick, heelStrike, Maths.SmoothStep((share - 0.3f) / 0.7f));
        }

        var ground = (stride.Across * (side * track)) + (stride.Direction * along);
        foot.Sole = Vector3.Lerp(foot.Sole, new Vector3(ground.X, height, ground.Y - (0.13f * crouch)), stride.Weight);
        // The pitch fades to 0 as Ahead does, so the switch between the forward and the backing
        // formula at 0 does not show.
        foot.Pitch = Lerp(foot.Pitch, pitch * Abs(stride.Ahead), stride.Weight);
        foot.Yaw = Lerp(foot.Yaw, stride.Turn + (5 * side), stride.Weight);
    }

    /// <summary>
    /// Rock and swing go round once in a cycle, bounce twice: it peaks when either foot is halfway
    /// through its time on the ground.
    /// </summary>
    void Sway(ref BodyPose pose, in Stride stride, float aim)
    {
        var (weight, run, upright) = (stride.Weight, stride.Run, 1 - stride.Crouch);
        var (sin, cos) = Vector3.SinCos(Tau * new Vector3(_phase, _phase - 0.03f, (2 * _phase) - stride.GroundShare));
        var (rock, swing, bounce) = (sin.X, cos.Y, cos.Z);
        var twist = swing * stride.Ahead;
        var lean = stride.Direction * (Min(3.2f * stride.Speed, 19) * (1 - (0.6f * stride.Crouch)) * (1 - (0.45f * aim)));

        pose.Hips.X = Lerp(pose.Hips.X, -0.018f * rock * (1 - run), weight);
        var sink = Lerp(-0.025f, -0.065f, run) * upright;
        // The sign flips with Run: a walking body is highest over the standing foot, a running one
        // lowest.
        var bob = bounce * Lerp(0.014f, -0.032f, run) * (1 - (0.5f * stride.Crouch));
        pose.Hips.Y += weight * (sink + bob);
        pose.Hips.Z *= 1 - (0.4f * weight * upright);
        pose.HipsTurn.X += weight * 0.6f * lean.Y;
        pose.HipsTurn.Y = Lerp(pose.HipsTurn.Y, stride.Turn + (twist * Lerp(5, 9, run)), weight);
        pose.HipsTurn.Z = Lerp(pose.HipsTurn.Z, (rock * Lerp(3, 4, run)) - (0.3f * lean.X), weight);

        // The chest twists against the hips. A full aim removes the turn towards the way and three
        // quarters of the twist.
        var chestYaw = (0.35f * stride.Turn * (1 - aim)) - (twist * Lerp(4, 9, run) * (1 - (0.75f * aim)));
        pose.Chest += weight * new Vector3(lean.Y + (1.5f * bounce * run), chestYaw, -0.5f * lean.X);

        var loose = weight * (1 - (0.8f * aim));
        pose.Grip += loose * new Vector3(-0.018f * swing * run, bounce * Lerp(0.006f, 0.014f, run), 0);
        pose.GripTurn += loose * run * new Vector3(0, -5 * swing, 3 * rock);

        var armsFree = weight * (1 - pose.BothHands) * upright;
        var pump = armsFree * (1 - aim) * run * twist;
        pose.Grip += pump * new Vector3(0, 0.07f, 0.13f);
        pose.GripTurn.X -= 22 * pump;
        // With the left foot ahead twist is positive, so the left hand goes back while the pump
        // brings the grip forward.
        pose.FreeHand += armsFree * new Vector3(0.05f * run, run * (0.16f - (0.1f * twist)), -twist * Lerp(0.1f, 0.24f, run));
    }

    /// <summary>The measures of a cycle of two steps at one velocity.</summary>
    readonly struct Stride
    {
        public readonly Vector2 Direction;

        /// <summary>The line on which the two feet stand side by side.</summary>
        public readonly Vector2 Across;
        public readonly float Speed, Crouch, Weight, Run, Length, GroundShare;

        /// <summary>Degrees by which hips and toes turn towards the way.</summary>
        public readonly float Turn;

        /// <summary>How much of the way lies ahead of the turned hips (negative when backing), and how much aside.</summary>
        public readonly float Ahead, Aside;

        /// <summary>
        /// Needs a speed above 0, which Apply ensures by returning early.
        /// </summary>
        public Stride(Vector2 velocity, float speed, float crouch, float backing)
        {
            Direction = velocity / speed;
            Speed = speed;
            Crouch = crouch;
            Weight = Maths.SmoothStep(speed / 0.7f);
            Run = Maths.SmoothStep((speed - 1.8f) / 3) * (1 - (0.6f * crouch));
            Length = Lerp(0.8f + (0.4f * speed), 0.62f + (0.27f * speed), crouch);
            // The second limit keeps the path on the ground within 0.86 upright and 0.62 crouched.
            // At speed 5, upright, it gives 0.86 / 2.8 = 0.307; a share under 0.5 leaves moments
            // with both feet in the air.
            GroundShare = Min(Clamp(0.66f - (0.07f * speed), 0.24f, 0.62f), Lerp(0.86f, 0.62f, crouch) / Length);

            var heading = Atan2(velocity.X, velocity.Y) / Radians;
            // When backing, the hips turn to the opposite end of the line of travel: a heading of
            // 135 becomes -45, which makes Turn -27.9 instead of 83.7 and Ahead negative.
            Turn = 0.62f * (heading - (CopySign(180, heading) * backing));
            var (sin, cos) = SinCos(Turn * Radians);
            Across = new Vector2(cos, -sin);
            Ahead = (Direction.X * sin) + (Direction.Y * cos);
            Aside = Abs(Vector2.Dot(Direction, Across));
        }
    }
}
