namespace Zarvel.Engine;

/// <summary>Shows a mesh where its object is.</summary>
public sealed class Renderer : Component
{
    Material[] _materials = [new()];
    bool _ownsMaterials = true;

    public Mesh? Mesh { get; set; }

    /// <summary>A simpler mesh for the distance and for low quality.</summary>
    public Mesh? Far { get; set; }

    /// <summary>The simplest mesh, for shadows and silhouettes. None: <see cref="Far"/> serves.</summary>
    public Mesh? Plain { get; set; }

    /// <summary>Drawn with the second material, the third, and so on.</summary>
    public Mesh[] FurtherMeshes { get; init; } = [];

    public ISkin? Bones { get; set; }

    public bool CastsShadow { get; set; } = true;

    /// <summary>Below 1, so many of its pixels are left out that one sees through it. Its shadow stays.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The outline that this renderer is part of.</summary>
    public Outline? Outline { get; set; }

    /// <summary>The materials as others may use them too. The first is for <see cref="Mesh"/>; a last one may be a shell.</summary>
    public Material[] SharedMaterials
    {
        get => _materials;
        set => (_materials, _ownsMaterials) = (value, false);
    }

    /// <summary>This renderer's own materials: reading them copies shared ones first, so that changes stay here.</summary>
    public Material[] Materials
    {
        get
        {
            if (!_ownsMaterials)
                (_materials, _ownsMaterials) = (Array.ConvertAll(_materials, material => material.Copy()), true);
            return _materials;
        }
        set
        {
            if (value != _materials)
                SharedMaterials = value;
        }
    }

    /// <summary>The first of <see cref="Materials"/>. Setting it shows that very material.</summary>
    public Material Material
    {
        get => Materials[0];
        set => SharedMaterials = _materials is [var only] && only == value ? _materials : [value];
    }

    /// <summary>The box in the world around the unbent mesh.</summary>
    public Box Bounds => (Mesh?.Bounds ?? default).Transformed(SceneObject.Matrix);

    // What an outlined figure takes in hand later becomes a part of him.
    protected override void OnEnabled() => Outline = Get<Outline>(In.Parents);
}
