using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>One of the <see cref="QuadShaders"/>, compiled.</summary>
sealed unsafe class QuadProgram : IDisposable
{
    public const int GlyphSlot = 0;
    public const int PictureSlot = 1;

    readonly Shader _shader;
    readonly int _screen;

    public QuadProgram(string fragment)
    {
        _shader = Raylib.LoadShaderFromMemory(QuadShaders.Vertex, fragment);
        _screen = Raylib.GetShaderLocation(_shader, "screen");
        Raylib.SetShaderValue(_shader, Raylib.GetShaderLocation(_shader, "glyphs"), GlyphSlot, ShaderUniformDataType.Int);
        Raylib.SetShaderValue(_shader, Raylib.GetShaderLocation(_shader, "pictures"), PictureSlot, ShaderUniformDataType.Int);
    }

    public void Use(Vector2 screen)
    {
        Rlgl.EnableShader(_shader.Id);
        Rlgl.SetUniform(_screen, &screen, (int)ShaderUniformDataType.Vec2, 1);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);
}
