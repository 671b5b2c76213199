namespace Zarvel.Game.Core;

/// <summary>Turns the faces of its object's mesh inwards, as a sky or a boundary needs them.</summary>
public sealed class MeshInverter : Component
{
    /// <summary>Gives the object an inverted copy; others that share the mesh keep theirs.</summary>
    public Mesh InvertMesh()
    {
        if (Get<Renderer>() is not { Mesh: { } mesh } renderer)
            throw new InvalidOperationException($"The mesh component of '{SceneObject}' is missing.");

        ushort[] indices = [.. mesh.Indices];
        Array.Reverse(indices);
        return renderer.Mesh = new Mesh([.. mesh.Vertices], indices);
    }

    public Mesh CreateInvertedMeshCollider() => InvertMesh();
}
