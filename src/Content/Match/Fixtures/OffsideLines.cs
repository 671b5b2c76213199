/*
 * Builds the offside line of one zone: an object with the YardZoneOffsideLine and a pole at each
 * position that the fixtures list. A pole is a fixed post, a movable head with its halo, and a
 * pool of light on the ground. The YardZoneOffsidePole gets the materials, colours and renderers
 * for the three states, while the rise and fall goes through a flag on the animator, which Lift
 * reads on each frame step.
 */
namespace Zarvel.Content;

/// <summary>An offside line, with a pole at each wall whose head rises while the marker is up.</summary>
static class OffsideLines
{
    const float PoleHeight = 1.9f;
    const float HeadHeight = 0.5f;

    static readonly Mesh Post = new(mesh =>
    {
        mesh.Coat = new(Looks.ColourOf("Cap").Rgb);
        mesh.Lathe([new(0.17f, 0), new(0.09f, 0.3f), new(0.09f, PoleHeight)], sides: 6);
    });

    static readonly Mesh Head = new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 0.8f);
        // Points are radius and height, with the origin at the lantern's foot. The thin stem below
        // is as long as HeadHeight, so a head raised to 2.4 still reaches down to the post's top
        // at 1.9.
        Vector2[] profile = [new(0.04f, -HeadHeight), new(0.04f, 0), new(0.13f, 0.04f), new(0.13f, HeadHeight), new(0, HeadHeight + 0.08f)];
        mesh.Lathe(profile, sides: 6);
    });

    public static SceneObject Create(ArenaFixtures fixtures)
    {
        var line = new SceneObject("Offside Line") { new YardZoneOffsideLine() };
        line.LocalPosition = fixtures.YardZoneOffsideLine;
        // The poles are children of the line, so their positions are made relative to it.
        foreach (var at in fixtures.YardZoneOffsidePoles)
            line.Add(Pole()).LocalPosition = at - fixtures.YardZoneOffsideLine;
        return line;
    }

    static SceneObject Pole()
    {
        // The lantern and both billboards start out neutral, matching the neutral set that the
        // pole is given below.
        var neutral = Looks.Material("LightNeutral");
        var lantern = new Renderer { Mesh = Head, Material = neutral, CastsShadow = false };
        var halo = new Billboard { Shape = ParticleShape.Soft, Size = 0.5f, Colour = Halo("Warm"), Glow = 0.6f };
        var pool = new Billboard { Shape = ParticleShape.Soft, Size = 0.9f, Colour = Halo("Warm"), Glow = 0.6f, Flat = true };
        // It is disabled because it plays nothing here; it only carries the flag that Lift reads.
        var animator = new Animator { Enabled = false };
        var head = new SceneObject("Head") { lantern, new Lift(animator) { Enabled = App.Current.Setup.HasWindow } };
        // This is the lowered height of Lift, 1.9 - 0.25 = 1.65, so the head does not move at the
        // start while the flag is off. Change both together.
        head.LocalPosition = Vector3.Up * (PoleHeight - HeadHeight / 2);
        head.Add(new SceneObject("Halo") { LocalPosition = Vector3.Up * HeadHeight / 2 }).Add(halo);

        var pole = new YardZoneOffsidePole
        {
            NeutralMaterials = [neutral],
            BlueMaterials = [Looks.Material("LightBlue")],
            RedMaterials = [Looks.Material("LightRed")],
            Renderer = lantern,
            NeutralColor = Halo("Warm"),
            BlueColor = Halo("BlueGlow"),
            RedColor = Halo("RedGlow"),
            Light1Sprite = halo,
            Light2Sprite = pool,
            Animator = animator,
        };
        var post = new Renderer { Mesh = Post, CastsShadow = false };
        var thinning = new ThinsWhenNear(post, lantern) { Enabled = App.Current.Setup.HasWindow };
        return new SceneObject("Pole") { pole, animator, pool, post, thinning, head };

        static Colour Halo(string role) => Looks.ColourOf(role).WithAlpha(0.45f);
    }

    /// <summary>Moves a pole's head up and down as its animator is told.</summary>
    sealed class Lift(Animator animator) : Component, IFrameStep
    {
        const float UnitsPerSecond = 2;

        public void FrameStep()
        {
            // The target is 2.4 when the flag is set and 1.65 when it is not. At 2 units a second
            // the way between them takes 0.375 seconds, and a change halfway simply turns the head
            // back from where it is.
            var height = PoleHeight + (animator.GetBool(YardZoneOffsidePole.AnimationHash) ? HeadHeight : -HeadHeight / 2);
            SceneObject.LocalPosition = Vector3.MoveTowards(SceneObject.LocalPosition, Vector3.Up * height, UnitsPerSecond * Time.Delta);
        }
    }
}
