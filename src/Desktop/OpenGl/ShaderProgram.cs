using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>A file of the Shaders folder, compiled. It holds both stages, told apart by VERTEX, and follows common.glsl.</summary>
sealed unsafe class ShaderProgram : IDisposable
{
    const int Vector4Type = 3, IntegerType = 4;

    readonly Dictionary<string, int> _locations = [];
    readonly uint _program;

    /// <param name="switches">Names to define, each perhaps with a value.</param>
    public ShaderProgram(string name, params string[] switches)
    {
        var source = string.Concat(switches.Select(line => $"#define {line}\n")) + Source("common") + Source(name);
        using var vertex = $"#version 330\n#define VERTEX\n{source}".ToUtf8Buffer();
        using var fragment = $"#version 330\n{source}".ToUtf8Buffer();
        _program = Rlgl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer());
        if (_program == 0 || _program == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The graphics driver refused the shader {name}.glsl; its reasons stand above.");
    }

    public ShaderProgram Use()
    {
        Rlgl.EnableShader(_program);
        return this;
    }

    public ShaderProgram Use(in FrameValues frame) => Use().Set("frame", in frame);

    /// <summary>Sets a vec4, or an array of them from a value that consists of nothing else.</summary>
    public ShaderProgram Set<T>(string name, in T value) where T : unmanaged => SetAll(name, new ReadOnlySpan<T>(in value));

    public ShaderProgram SetAll<T>(string name, ReadOnlySpan<T> values) where T : unmanaged
    {
        var vectors = MemoryMarshal.Cast<T, Vector4>(values);
        fixed (Vector4* first = vectors)
            Rlgl.SetUniform(Location(name), first, Vector4Type, vectors.Length);
        return this;
    }

    public ShaderProgram Bind(string sampler, uint texture, int slot = 0)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.SetUniform(Location(sampler), &slot, IntegerType, 1);
        return this;
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(_program);

    int Location(string name)
    {
        if (_locations.TryGetValue(name, out var location))
            return location;

        using var text = name.ToUtf8Buffer();
        return _locations[name] = Rlgl.GetLocationUniform(_program, text.AsPointer());
    }

    static string Source(string name)
    {
        var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream($"Zarvel.Desktop.Shaders.{name}.glsl")!;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
