using System.Collections.Concurrent;

namespace Zarvel.Engine;

/// <summary>A number that stands in the world, 1 high and read from -z, in the colour of its renderer's material.</summary>
public sealed class Numeral(Renderer renderer) : Component
{
    static readonly ConcurrentDictionary<string, Mesh> Meshes = new();

    public string Text
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            renderer.Mesh = Meshes.GetOrAdd(value, MeshOf);
        }
    } = "";

    /// <summary>A numeral on an object of its own, without a text yet.</summary>
    public static Numeral Create(Vector3 at, float height, Colour colour)
    {
        var holder = new SceneObject("Numeral") { LocalPosition = at, LocalScale = new(height) };
        return holder.Add(new Numeral(holder.Add(new Renderer { Material = new() { Colour = colour }, CastsShadow = false })));
    }

    static Mesh MeshOf(string text) => new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 1);
        mesh.Place = Matrix4x4.CreateRotationY(MathF.PI);
        mesh.Digits(text, height: 1, depth: 0.03f);
    });
}
