namespace Zarvel.Engine;

/// <summary>The bones that bend a renderer's mesh.</summary>
public interface ISkin
{
    const int MostBones = 24;

    /// <summary>For each bone, from the mesh as it was built into the space of the renderer's object.</summary>
    ReadOnlySpan<Matrix4x4> Skin { get; }
}
