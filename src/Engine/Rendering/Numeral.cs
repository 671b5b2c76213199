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
            field = value;
            renderer.Mesh = Meshes.GetOrAdd(value, MeshOf);
        }
    } = "";

    static Mesh MeshOf(string text) => new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 1);
        mesh.Place = Matrix4x4.CreateRotationY(MathF.PI);
        mesh.Digits(text, height: 1, depth: 0.03f);
    });
}
