namespace Zarvel.Game.Player;

/// <summary>The turn, in degrees, that the camera beside it offers the local fighter's model.</summary>
public sealed class TPPCameraModelRotation : Component
{
    public required float Rotation { get; init; }
}
