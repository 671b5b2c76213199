using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>The quads on the graphics card: one instance each, whose six corners the vertex shader makes up.</summary>
sealed unsafe class QuadBuffer : IDisposable
{
    const int Attributes = 12;

    readonly uint _vertexArray = Rlgl.LoadVertexArray();
    uint _buffer;
    int _capacity;

    public void Upload(ReadOnlySpan<Quad> quads)
    {
        if (quads.Length > _capacity)
        {
            if (_buffer != 0)
                Rlgl.UnloadVertexBuffer(_buffer);
            _capacity = Math.Max(quads.Length * 2, 1024);
            _buffer = Rlgl.LoadVertexBuffer(null, _capacity * sizeof(Quad), true);
        }

        fixed (Quad* first = quads)
            Rlgl.UpdateVertexBuffer(_buffer, first, quads.Length * sizeof(Quad), 0);
    }

    /// <summary>OpenGL 3.3 cannot begin at a later instance, so the attributes are pointed at it.</summary>
    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(_vertexArray);
        Rlgl.EnableVertexBuffer(_buffer);
        var offset = first * sizeof(Quad);
        for (uint attribute = 0; attribute < Attributes; attribute++)
        {
            var isColour = attribute is >= 3 and <= 6;
            Rlgl.SetVertexAttribute(attribute, 4, isColour ? Gl.UnsignedByte : Gl.Float, isColour, sizeof(Quad), offset);
            Rlgl.SetVertexAttributeDivisor(attribute, 1);
            Rlgl.EnableVertexAttribute(attribute);
            offset += isColour ? 4 : 16;
        }

        Rlgl.DrawVertexArrayInstanced(0, 6, count);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_vertexArray);
        if (_buffer != 0)
            Rlgl.UnloadVertexBuffer(_buffer);
    }
}
