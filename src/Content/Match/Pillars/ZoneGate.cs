namespace Zarvel.Content;

/// <summary>A gate across the arena: bars of light under a beam, which roll up for whoever may pass.</summary>
static class ZoneGate
{
    /// <summary>How far before it a runner is noticed, which gives the bars time to rise.</summary>
    const float Reach = 3.5f;

    const int Bars = 5;

    static readonly Mesh Door = Frames.Lights(
        from bar in Enumerable.Range(1, Bars)
        select (Vector3.Down * Frames.Height * (bar - 0.4f) / Bars, new Vector3(2 * Frames.HalfWidth, 0.035f, 0.035f)));

    static readonly Mesh Lamps = Frames.Lights(
        from x in Enumerable.Range(-2, 5)
        select (new Vector3(x * 4, Frames.Height + 0.3f, 0), new Vector3(0.7f, 0.24f, 0.3f)));

    public static TerritoryGate Create(Vector3 at, OwnerPaint paint)
    {
        var frame = Frames.Part("Frame", Frames.Arch, paint.Neutral);
        var door = Frames.Part("Door", Door, paint.Neutral);
        (door.SceneObject.Layer, door.SceneObject.LocalPosition) = (GameLayers.Gate, Vector3.Up * Frames.Height);
        var half = new Vector3(Arena.Width / 2, Frames.Height / 2, 0.05f);
        var bars = door.SceneObject.Add(new Collider { Centre = Vector3.Down * half.Y, Half = half });

        // The lamps that say "locked" are a little larger, and hide those that say "yours".
        var free = Frames.Part("Free", Lamps, new() { Colour = Looks.ColourOf("Leaf") }).SceneObject;
        var locked = Frames.Part("Locked", Lamps, new() { Colour = Looks.ColourOf("Accent") }).SceneObject;
        locked.LocalScale = new(1.001f, 1.001f, 1.2f);

        var gate = new SceneObject("Gate") { frame.SceneObject, door.SceneObject, free, locked };
        (gate.Layer, gate.LocalPosition) = (GameLayers.Trigger, at);
        var watched = LayerMask.Of(GameLayers.Player, GameLayers.Grenade);
        gate.Add(new Collider { Centre = Vector3.Up * half.Y, Half = half with { Z = Reach }, Trigger = true, Watches = watched });
        var portal = gate.Add(new OcclusionPortal());
        gate.Add(new Animator { Controller = new DoorController() });
        gate.Add(new ZarvelNetworkAnimator());
        gate.Add(new Roller(door.SceneObject, portal));
        return gate.Add(new TerritoryGate
        {
            Mask = Values.Mask("TerritoryGate._mask"), Colliders = [bars], OcclusionPortal = portal,
            GatesOpenedElements = [free], GatesClosedElements = [locked], MaterialsTochange = [paint.For(frame), paint.For(door)],
            OpenSoundEmitter = gate.Add(GameSounds.For("_openSoundEmitter")),
            CloseSoundEmitter = gate.Add(GameSounds.For("_closeSoundEmitter")),
        });
    }

    /// <summary>Times the opening, which begins anew whenever the door is told to open. It has no bones to pose.</summary>
    sealed class DoorController : AnimatorController
    {
        public override IReadOnlyList<AnimatorParameter> Parameters { get; } =
            [new(TerritoryGate.DoorOpenAnimationName, ParameterKind.Bool)];

        public override IReadOnlyList<AnimatorState> States { get; } = [new(TerritoryGate.DoorOpenAnimatorState, Seconds: 0.8f)];

        public override object NewMemory(Animator animator) => new Memory();

        public override void Pose(Animator animator, object memory, float seconds, Span<Matrix4x4> bones)
        {
            var (door, open) = ((Memory)memory, animator.GetBool(Parameters[0].Hash));
            if (open && !door.WasOpen)
                animator.Play(States[0].Hash);
            door.WasOpen = open;
        }

        sealed class Memory
        {
            public bool WasOpen { get; set; }
        }
    }

    /// <summary>Draws the bars up into the beam while the doorway is open.</summary>
    sealed class Roller(SceneObject door, OcclusionPortal portal) : Component, IFrameStep
    {
        const float RolledUp = 0.05f;
        const float Seconds = 0.22f;

        public void FrameStep()
        {
            var (now, wanted) = (door.LocalScale.Y, portal.Open ? RolledUp : 1);
            if (now != wanted)
                door.LocalScale = new(1, Maths.MoveTowards(now, wanted, Time.Delta / Seconds), 1);
        }

        protected override void OnCreated() => SceneObject.Need<ZarvelNetworkAnimator>().SetAnimator(SceneObject.Need<Animator>());
    }
}
