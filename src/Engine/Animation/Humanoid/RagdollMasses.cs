/*
 * Simulates a falling body and turns the result back into bones. Begin places the masses from a
 * pose and must come first. Push and PushAll alter speed only by shifting _before, since a mass's
 * speed is nowhere stored but is the gap between _before and _now. Step then moves the masses,
 * repeatedly corrects rods, joints and contacts, and measures Speed; WriteBones reads the
 * positions without changing them. Each Step lasts StepSeconds, so the caller must make as many as
 * the elapsed time needs.
 */
using static Zarvel.Engine.BoneAxes;

namespace Zarvel.Engine;

/// <summary>A limp human body as thirteen point masses in the world, held together by rods and stepped by Verlet's rule.</summary>
sealed class RagdollMasses
{
    public const float StepSeconds = 1f / 60;

    const int Count = 13;
    const int Rounds = 8;
    /// <summary>
    /// The share of its speed that a mass keeps per step: after 60 steps 0.99 leaves about 55%,
    /// while KeptAtLast leaves about 5%.
    /// </summary>
    const float Kept = 0.99f;
    const float KeptAtLast = 0.95f;
    const float TopSpeed = 12;
    const float StickSpeed = 0.15f;
    /// <summary>
    /// Also the mark of the muscle rods: Step knows them by a strength no greater than this.
    /// </summary>
    const float Tone = 0.045f;
    const float PushReach = 0.45f;
    /// <summary>
    /// The order carries meaning: masses up to Head form the trunk, and each right mass follows its
    /// left one, which Twin and BendJoints rely on.
    /// </summary>
    const int HipL = 0, HipR = 1, ShoulderL = 2, ShoulderR = 3, Head = 4;
    const int ElbowL = 5, ElbowR = 6, WristL = 7, WristR = 8, KneeL = 9, KneeR = 10, AnkleL = 11, AnkleR = 12;

    static readonly Vector3 HeadCentre = new(0, 0.125f, 0);
    static readonly HumanBone[] Origins =
    [
        HumanBone.ThighL, HumanBone.ThighR, HumanBone.UpperArmL, HumanBone.UpperArmR,
        HumanBone.Head, HumanBone.ForearmL, HumanBone.ForearmR,
        HumanBone.HandL, HumanBone.HandR, HumanBone.ShinL, HumanBone.ShinR, HumanBone.FootL, HumanBone.FootR,
    ];

    readonly Vector3[] _now = new Vector3[Count];
    readonly Vector3[] _before = new Vector3[Count];
    readonly HumanSkeleton _skeleton;
    readonly Rod[] _rods;

    /// <summary>
    /// Lengths are given for a body of scale 1 and multiplied once at the end. The trunk is braced
    /// by sides and diagonals over a height of 0.5, which keep it from folding flat.
    /// </summary>
    public RagdollMasses(HumanSkeleton skeleton)
    {
        _skeleton = skeleton;
        var (shoulders, hips) = (skeleton.HalfShoulders, skeleton.HalfHips);
        var side = float.Hypot(0.5f, shoulders - hips);
        var diagonal = float.Hypot(0.5f, shoulders + hips);
        Rod[] left =
        [
            new(ShoulderL, ElbowL, HumanSkeleton.UpperArm), new(ElbowL, WristL, HumanSkeleton.Forearm),
            new(HipL, KneeL, HumanSkeleton.Thigh), new(KneeL, AnkleL, HumanSkeleton.Shin),
            new(HipL, ShoulderL, side, 0.7f), new(HipL, ShoulderR, diagonal, 0.7f),
            new(Head, ShoulderL, float.Hypot(0.2f, shoulders), 0.7f),
            new(Head, HipL, 0.62f, Slack: true), new(HipL, AnkleL, 0.36f, Slack: true), new(ShoulderL, WristL, 0.2f, Slack: true),

            // What is left of the muscles' tone: without it a body sinks into a heap instead of toppling and stretching out.
            new(HipL, AnkleL, 0.8f, Tone, Slack: true), new(ShoulderL, KneeL, 0.88f, Tone, Slack: true),
        ];
        Rod[] rods =
        [
            .. left, .. left.Select(rod => rod with { A = Twin(rod.A), B = Twin(rod.B) }),
            new(ShoulderL, ShoulderR, 2 * shoulders), new(HipL, HipR, 2 * hips),
            new(KneeL, KneeR, 0.14f, Slack: true), new(AnkleL, AnkleR, 0.12f, Slack: true), new(KneeL, KneeR, 0.34f, Tone),
        ];
        _rods = Array.ConvertAll(rods, rod => rod with { Length = rod.Length * skeleton.Scale });

        // Swaps left and right. Up to ShoulderR the pairs start at even numbers, so 2 becomes 3;
        // beyond Head they start at odd ones, so 5 becomes ((5 - 1) ^ 1) + 1 = 6.
        static int Twin(int mass) => mass == Head ? Head : mass < Head ? mass ^ 1 : ((mass - 1) ^ 1) + 1;
    }

    public Vector3 Hips => (_now[HipL] + _now[HipR]) / 2;

    /// <summary>
    /// Adds the left-to-right lines of shoulders and hips, so a twisted trunk faces midway between
    /// the two.
    /// </summary>
    public Vector3 Front => Unit(Vector3.Cross(_now[ShoulderR] + _now[HipR] - _now[ShoulderL] - _now[HipL], Shoulders - Hips));

    /// <summary>The speed of the fastest mass in the last step.</summary>
    public float Speed { get; private set; }

    /// <summary>
    /// How far each mass's centre stays from a solid, by mass index. Unlike the rods, these don't
    /// grow with the skeleton's scale.
    /// </summary>
    static ReadOnlySpan<float> Radii => [0.11f, 0.11f, 0.1f, 0.1f, 0.13f, 0.055f, 0.055f, 0.05f, 0.05f, 0.07f, 0.07f, 0.075f, 0.075f];

    /// <summary>1 / mass.</summary>
    static ReadOnlySpan<float> Lightness => [0.07f, 0.07f, 0.08f, 0.08f, 0.2f, 0.4f, 0.4f, 0.6f, 0.6f, 0.15f, 0.15f, 0.25f, 0.25f];

    Vector3 Shoulders => (_now[ShoulderL] + _now[ShoulderR]) / 2;

    public void Begin(ReadOnlySpan<Matrix4x4> bones, in Matrix4x4 toWorld, Vector3 velocity)
    {
        for (var mass = 0; mass < Count; mass++)
        {
            _now[mass] = Vector3.Transform(mass == Head ? HeadCentre : Vector3.Zero, bones[(int)Origins[mass]] * toWorld);
            // A step's worth of travel behind, so that the first Step carries the velocity on.
            _before[mass] = _now[mass] - (velocity * StepSeconds);
        }
    }

    /// <summary>Shares an impulse among the masses near a point.</summary>
    public void Push(Vector3 impulse, Vector3 at)
    {
        float total = 0;
        for (var mass = 0; mass < Count; mass++)
            total += Share(mass);
        // With no mass in reach the total is 0, and nothing is pushed or divided by it.
        for (var mass = 0; mass < Count && total > 0; mass++)
            _before[mass] -= impulse * (Share(mass) / total * Lightness[mass] * StepSeconds);

        // Nearness times mass. Push multiplies by lightness again, so the speed gained depends on
        // nearness alone: at 0.225 from the point it is half of that at the point itself. The
        // momenta still add up to the impulse.
        float Share(int mass) => MathF.Max(0, 1 - (Vector3.Distance(_now[mass], at) / PushReach)) / Lightness[mass];
    }

    /// <summary>Gives every mass the same impulse.</summary>
    public void PushAll(Vector3 impulse)
    {
        // Light masses gain more speed: an impulse of 1 gives a wrist 0.6 and a hip 0.07.
        for (var mass = 0; mass < Count; mass++)
            _before[mass] -= impulse * (Lightness[mass] * StepSeconds);
    }

    /// <param name="tipping">Acceleration of the trunk, which keeps a body from staying seated.</param>
    /// <param name="toned">Whether the muscles still pull. They must let go in the end, or a lying body would creep.</param>
    public void Step(Vector3 gravity, Vector3 tipping, bool toned, ReadOnlySpan<Collider> solids)
    {
        for (var mass = 0; mass < Count; mass++)
        {
            // The clamp limits carried motion to 12 / 60 = 0.2 a step, before gravity is added.
            var move = ((_now[mass] - _before[mass]) * (toned ? Kept : KeptAtLast)).ClampLength(TopSpeed * StepSeconds);
            _before[mass] = _now[mass];
            _now[mass] += move + ((mass <= Head ? gravity + tipping : gravity) * (StepSeconds * StepSeconds));
        }

        // Correcting one rod disturbs its neighbours, so the rounds repeat until the errors have
        // spread and shrunk.
        for (var round = 0; round < Rounds; round++)
        {
            foreach (ref readonly var rod in _rods.AsSpan())
            {
                // Muscle rods pull in the first round only; in all eight they would be far stiffer
                // than their strength says.
                if (rod.Strength > Tone || (toned && round == 0))
                    Hold(rod);
            }

            if (round % 2 == 0)
                BendJoints();
            // A contact halfway lets the remaining rounds fit the rods to it.
            if (round == Rounds / 2)
                Collide(solids, rub: false);
        }

        // Contacts come after the last rods, so no rod drags a mass back into a solid. Friction
        // acts only here, or it would brake twice a step.
        Collide(solids, rub: true);
        Speed = 0;
        for (var mass = 0; mass < Count; mass++)
            Speed = MathF.Max(Speed, Vector3.Distance(_now[mass], _before[mass]) / StepSeconds);
    }

    /// <summary>Writes all bones but the grip, in the world.</summary>
    public void WriteBones(Span<Matrix4x4> bones)
    {
        var up = Unit(Shoulders - Hips);
        var scale = _skeleton.Scale;
        bones[(int)HumanBone.Hips] = Facing(Hips + (up * 0.05f * scale), up, Vector3.Cross(_now[HipR] - _now[HipL], up));
        bones[(int)HumanBone.Spine] = Facing(Hips + (up * 0.13f * scale), up, Front);
        var ahead = Vector3.Cross(_now[ShoulderR] - _now[ShoulderL], up);
        // The chest follows the shoulders and the hips follow their own line, so the trunk can
        // twist. The neck is placed from the chest, which must therefore be written first.
        var chest = bones[(int)HumanBone.Chest] = Facing(Shoulders - (up * 0.22f * scale), up, ahead);
        var neck = Vector3.Transform(HumanSkeleton.NeckOffset * scale, chest);
        var headUp = Unit(_now[Head] - neck);
        bones[(int)HumanBone.Neck] = Facing(neck, headUp, Front);
        bones[(int)HumanBone.Head] = Facing(neck + (headUp * 0.06f * scale), headUp, Front);
        WriteLimb(ShoulderL, ElbowL, WristL, -1, bones[(int)HumanBone.UpperArmL..]);
        WriteLimb(ShoulderR, ElbowR, WristR, -1, bones[(int)HumanBone.UpperArmR..]);
        WriteLimb(HipL, KneeL, AnkleL, 1, bones[(int)HumanBone.ThighL..]);
        WriteLimb(HipR, KneeR, AnkleR, 1, bones[(int)HumanBone.ThighR..]);
    }

    /// <summary>
    /// The slice starts at the limb's first bone, and the two below it must follow directly in
    /// HumanBone.
    /// </summary>
    void WriteLimb(int root, int joint, int end, float front, Span<Matrix4x4> limb)
    {
        // Measured from the masses, not taken from the skeleton, so the bones reach them even
        // where a rod is stretched.
        var lengths = new Vector2(Vector3.Distance(_now[root], _now[joint]), Vector3.Distance(_now[joint], _now[end]));
        // The small nudge chooses the bending side when the limb is straight: forwards for knees,
        // backwards for elbows.
        var pole = _now[joint] - ((_now[root] + _now[end]) / 2) + (Front * front * 0.01f);
        var tip = Bend(_now[root], _now[end], pole, Vector2.Max(lengths, new Vector2(0.1f)), front, limb);
        // The last bone keeps the direction of the one above it, as no mass tells how a hand or
        // foot is turned.
        limb[2] = limb[1] with { Translation = tip };
    }

    void Hold(in Rod rod)
    {
        var between = _now[rod.B] - _now[rod.A];
        var length = between.Length();
        if (length < 1e-6f || (rod.Slack && length >= rod.Length))
            return;

        // The lighter end moves further. A thigh 0.022 too long moves the hip (0.07) by 0.007 and
        // the knee (0.15) by 0.015.
        var move = between * (rod.Strength * (length - rod.Length) / (length * (Lightness[rod.A] + Lightness[rod.B])));
        _now[rod.A] += move * Lightness[rod.A];
        _now[rod.B] -= move * Lightness[rod.B];
    }

    /// <summary>Knees stay in front of their leg and elbows behind their arm.</summary>
    void BendJoints()
    {
        var right = Unit(_now[HipR] - _now[HipL]);
        for (var side = 0; side < 2; side++)
        {
            KeepBent(HipL + side, KneeL + side, AnkleL + side, right, 0.015f);
            KeepBent(ShoulderL + side, ElbowL + side, WristL + side, -right, 0.01f);
        }
    }

    void KeepBent(int root, int joint, int end, Vector3 hinge, float least)
    {
        // At right angles to the line from root to end, so the joint's distance from that line can
        // be measured from the root.
        var outwards = Unit(Vector3.Cross(hinge, _now[root] - _now[end]));
        var lack = least - Vector3.Dot(_now[joint] - _now[root], outwards);
        if (lack <= 0)
            return;

        // The ends give way in proportion, or a lying body would crawl.
        var push = outwards * (0.5f * lack / (Lightness[joint] + ((Lightness[root] + Lightness[end]) / 4)));
        _now[joint] += push * Lightness[joint];
        _now[root] -= push * (Lightness[root] / 2);
        _now[end] -= push * (Lightness[end] / 2);
    }

    void Collide(ReadOnlySpan<Collider> solids, bool rub)
    {
        foreach (var solid in solids)
        {
            var shape = solid.Shape;
            for (var mass = 0; mass < Count; mass++)
            {
                // PushOut must stay on the left of the test: it has to move the mass even when
                // nothing rubs.
                if (PushOut(mass, shape) is { } normal && rub)
                    Rub(mass, normal);
            }
        }
    }

    Vector3? PushOut(int mass, in RoundedBox solid)
    {
        var surface = solid.ClosestPoint(_now[mass]);
        var away = _now[mass] - surface;
        if (away.LengthSquared() >= Radii[mass] * Radii[mass])
            return null;

        // Sunk in during this step: out the way it came. A mass that began inside stays free, or an arm would pin the body to a wall.
        if (away.LengthSquared() < 1e-10f)
        {
            surface = solid.ClosestPoint(_before[mass]);
            away = _before[mass] - surface;
            if (away.LengthSquared() < 1e-10f)
                return null;
        }

        var normal = Unit(away);
        // The distance is negative for a sunken mass: 0.03 deep with a radius of 0.05, it moves
        // 0.08.
        _now[mass] += normal * (Radii[mass] - Vector3.Dot(_now[mass] - surface, normal));
        return normal;
    }

    void Rub(int mass, Vector3 normal)
    {
        var slide = Vector3.ProjectOnPlane(_now[mass] - _before[mass], normal);
        // _before stays as it is, so the slide taken away is also lost from the next step's speed.
        // Below 0.0025 a step the mass sticks.
        _now[mass] -= slide * (slide.Length() < StickSpeed * StepSeconds ? 1 : 0.5f);
    }

    /// <summary>A slack rod only keeps its ends apart.</summary>
    readonly record struct Rod(int A, int B, float Length, float Strength = 1, bool Slack = false);
}
