namespace Zarvel.Game.Player;

/// <summary>A strip on the floor that shows the way while the local player is near it.</summary>
public sealed class PathController : Component
{
    /// <summary>Its own copy: the other strips must not follow what this one is told.</summary>
    Material? _mat;

    protected override void OnCreated() => _mat = Get<Renderer>()?.Material;

    public void UpdateMaterial(Vector3 position, float radius) => _mat?.Set("_Player", new Vector4(position, radius));

    public void ChangeDirMaterial(float direction) => _mat?.Set("_flippRotation", direction);
}
