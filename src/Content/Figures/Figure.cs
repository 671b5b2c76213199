namespace Zarvel.Content;

/// <summary>What a hero's model wears and holds. It sits beside the animator, whose poses fit the hands to the thing held.</summary>
public sealed class Figure(HeroShape shape) : Component
{
    static readonly (Colour Paint, Colour Light) Blue = (Colour.Hex(0x2F7DFF), Colour.Hex(0x55B4FF));
    static readonly (Colour Paint, Colour Light) Red = (Colour.Hex(0xFF4A3D), Colour.Hex(0xFF6B4A));

    public HeroShape Shape => shape;

    /// <summary>Shared by the body and all that it holds.</summary>
    public Material Material { get; } = new("Hero") { Accent = Blue.Paint, AccentGlow = Blue.Light };

    public ShapeModel? Held { get; private set; }

    /// <summary>A pose to stand in on a stage, in place of all that the animator's parameters ask for.</summary>
    public BodyPose? StagePose { get; set; }

    /// <summary>Friends wear blue, opponents red.</summary>
    public bool Friendly
    {
        get;
        set
        {
            field = value;
            (Material.Accent, Material.AccentGlow) = PaintOf(value);
        }
    } = true;

    /// <summary>Shows the body and what it holds in their finest meshes.</summary>
    public void ShowClose()
    {
        var body = SceneObject.Need<Renderer>(In.Children);
        (body.Mesh, body.Far) = (shape.Mesh(Detail.Close), null);
        Held?.ShowIn(Detail.Close);
    }

    internal static (Colour Paint, Colour Light) PaintOf(bool friendly) => friendly ? Blue : Red;

    internal void TakeUp(ShapeModel thing)
    {
        Held = thing;
        thing.Wear(Material);
    }

    internal void PutAway(ShapeModel thing)
    {
        if (Held == thing)
            Held = null;
    }
}
