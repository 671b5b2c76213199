namespace Zarvel.Engine;

/// <summary>The colours and values with which a mesh is drawn. Whoever changes a shared one changes all its users.</summary>
public sealed class Material(string name = "")
{
    /// <summary>Where the shared ones are among the resources.</summary>
    public const string Folder = "Materials/";

    Dictionary<string, Vector4>? _values;

    public string Name => name;

    public Surface Surface { get; set; }

    /// <summary>For surfaces of <see cref="PaintSlot.Value"/>, and the colour of all that is not solid.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>For surfaces of <see cref="PaintSlot.Accent"/>.</summary>
    public Colour Accent { get; set; } = Colour.Hex(0x2F7DFF);

    /// <summary>For surfaces of <see cref="PaintSlot.AccentGlow"/>.</summary>
    public Colour AccentGlow { get; set; } = Colour.Hex(0x55B4FF);

    /// <summary>How strongly the glowing surfaces shine, from 0 to 1.</summary>
    public float Glow { get; set; } = 1;

    /// <summary>Darkens the whole mesh when below 1.</summary>
    public float Tint { get; set; } = 1;

    /// <summary>Shows the mesh in dull slate without its lights, as what the player does not own yet.</summary>
    public bool Dulled { get; set; }

    /// <summary>For a <see cref="Surface.Display"/>.</summary>
    public TextureCanvas? Shows { get; init; }

    /// <summary>A named value; zero until it is set.</summary>
    public Vector4 Get(string property) => _values?.GetValueOrDefault(property) ?? Vector4.Zero;

    public void Set(string property, Vector4 value) => (_values ??= [])[property] = value;

    public void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    public Material Copy()
    {
        var copy = (Material)MemberwiseClone();
        copy._values = _values is null ? null : new(_values);
        return copy;
    }
}
