using Raylib_cs;
using Mesh = Zarvel.Engine.Mesh;

namespace Zarvel.Desktop;

/// <summary>A mesh in the memory of the graphics card.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    readonly uint _array = Rlgl.LoadVertexArray();
    readonly uint _vertices;
    readonly uint _indices;
    readonly int _count;

    public GpuMesh(Mesh mesh)
    {
        _count = mesh.Indices.Length;
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* vertices = mesh.Vertices)
            _vertices = Rlgl.LoadVertexBuffer(vertices, mesh.Vertices.Length * sizeof(Vertex), false);
        fixed (ushort* indices = mesh.Indices)
            _indices = Rlgl.LoadVertexBufferElement(indices, _count * sizeof(ushort), false);

        Attribute(0, 3, Gl.Float, offset: 0);
        Attribute(1, 4, Gl.SignedByte, offset: 12);
        Attribute(2, 4, Gl.UnsignedByte, offset: 16);
        Attribute(3, 4, Gl.UnsignedByte, offset: 20);
        Attribute(4, 4, Gl.SignedByte, offset: 24);
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElements(0, _count, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }

    static void Attribute(uint location, int count, int type, int offset)
    {
        Rlgl.SetVertexAttribute(location, count, type, type != Gl.Float, sizeof(Vertex), offset);
        Rlgl.EnableVertexAttribute(location);
    }
}
