using Raylib_cs;
using Mesh = Zarvel.Engine.Mesh;

namespace Zarvel.Desktop;

/// <summary>The meshes and shaders that all painters share. Each is made when first used.</summary>
sealed class Gpu : IDisposable
{
    readonly Dictionary<(string, string, string), ShaderProgram> _shaders = [];
    readonly uint _noVertices = Rlgl.LoadVertexArray();

    public Uploads<Mesh, GpuMesh> Meshes { get; } = new(mesh => new GpuMesh(mesh));

    public ShaderProgram Shader(string name, string firstSwitch = "PLAIN", string secondSwitch = "PLAIN") =>
        _shaders.TryGetValue((name, firstSwitch, secondSwitch), out var shader)
            ? shader
            : _shaders[(name, firstSwitch, secondSwitch)] = new ShaderProgram(name, firstSwitch, secondSwitch);

    /// <summary>Runs the current shader over the whole viewport.</summary>
    public void Fill()
    {
        Rlgl.EnableVertexArray(_noVertices);
        Rlgl.DrawVertexArray(0, 3);
    }

    public void Dispose()
    {
        Meshes.Dispose();
        Rlgl.UnloadVertexArray(_noVertices);
        foreach (var shader in _shaders.Values)
            shader.Dispose();
    }
}
