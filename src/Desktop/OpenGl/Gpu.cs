using Raylib_cs;
using Mesh = Zarvel.Engine.Mesh;

namespace Zarvel.Desktop;

/// <summary>The meshes and shaders that all painters share. Each is made when first used.</summary>
sealed class Gpu : IDisposable
{
    /// <summary>For textures that a rehearsal reads. No power of two, as a software renderer has code of its own for those.</summary>
    public const int RehearsedSide = 3;

    /// <summary>A canvas is seen from as far as an arena is long, where it is a sixteenth of its size.</summary>
    const int CanvasMipmaps = 4;

    static readonly Mesh Grid = new(AddGrid);
    static readonly Mesh Nothing = new([default], [0, 0, 0]);

    readonly Dictionary<(string, string, string, string), ShaderProgram> _shaders = [];
    readonly uint _noVertices = Rlgl.LoadVertexArray();

    public Uploads<Mesh, GpuMesh> Meshes { get; } = new(mesh => new GpuMesh(mesh));

    /// <summary>The pictures of the canvases that are shown in the world, black until they are painted.</summary>
    public Uploads<TextureCanvas, RenderTarget> Canvases { get; } =
        new(canvas => RenderTarget.Blank((int)canvas.Size.X, (int)canvas.Size.Y, CanvasMipmaps));

    public ShaderProgram Shader(string name, string firstSwitch = "PLAIN", string secondSwitch = "PLAIN", string thirdSwitch = "PLAIN") =>
        _shaders.TryGetValue((name, firstSwitch, secondSwitch, thirdSwitch), out var shader)
            ? shader
            : _shaders[(name, firstSwitch, secondSwitch, thirdSwitch)] = new ShaderProgram(name, firstSwitch, secondSwitch, thirdSwitch);

    /// <summary>Runs the current shader over the whole viewport.</summary>
    public void Fill()
    {
        Rlgl.EnableVertexArray(_noVertices);
        Rlgl.DrawVertexArray(0, 3);
    }

    /// <summary>The same with a grid from -1 to 1, for soft pictures that are worked out at its vertices.</summary>
    public void FillGrid() => Meshes[Grid].Draw();

    /// <summary>Draws nothing with the current shader. Drivers finish a shader at its first use, and that takes long.</summary>
    /// <remarks>
    /// A software renderer finishes it anew for other textures, blending, clipping, depth test or target: set them as they will be.
    /// </remarks>
    public void Rehearse() => Meshes[Nothing].Draw();

    public void Dispose()
    {
        Meshes.Dispose();
        Canvases.Dispose();
        Rlgl.UnloadVertexArray(_noVertices);
        foreach (var shader in _shaders.Values)
            shader.Dispose();
    }

    static void AddGrid(MeshBuilder mesh)
    {
        const int Columns = 24, Rows = 18;
        for (var row = 0; row <= Rows; row++)
        {
            for (var column = 0; column <= Columns; column++)
            {
                var added = mesh.Add(new(2f * column / Columns - 1, 2f * row / Rows - 1, 0), Vector3.Back);
                if (row > 0 && column > 0)
                    mesh.Quad(added, added - 1, added - Columns - 2, added - Columns - 1);
            }
        }
    }
}
