namespace Zarvel.Engine;

/// <summary>An upright capsule that walks: it slides along what its layer meets, climbs steps and never passes through.</summary>
public sealed class CharacterController : Collider
{
    public CharacterController()
    {
        Radius = 0.3f;
        Centre = new Vector3(0, Height / 2, 0);
    }

    public float Height { get; init; } = 1.8f;

    /// <summary>The gap that it keeps to everything, the ground included.</summary>
    public float Skin { get; init; } = 0.01f;

    public float StepHeight { get; init; } = 0.3f;

    /// <summary>Layers that stop this one capsule, beside those that its own layer meets.</summary>
    public LayerMask AlsoMeets { get; init; }

    /// <summary>The way that the last move really went, divided by the frame's time. Teleports do not count.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Whether it stood on ground after the last move.</summary>
    public bool Grounded { get; private set; }

    internal float HalfSpine => MathF.Max(0, Height / 2 - Radius);

    internal override RoundedBox Shape => new(SceneObject.Position + Centre, Quaternion.Identity, Vector3.Up * HalfSpine, Radius);

    public void Move(Vector3 displacement)
    {
        if (!Enabled || !float.IsFinite(displacement.LengthSquared()))
            return;

        var start = SceneObject.Position + Centre;
        var mover = new CapsuleMover(this, World, start);
        Grounded = mover.Move(displacement);
        var way = mover.Centre - start;
        Velocity = Time.Delta > 0 ? way / Time.Delta : Vector3.Zero;
        if (way != Vector3.Zero)
            SceneObject.Position += way;
    }
}
