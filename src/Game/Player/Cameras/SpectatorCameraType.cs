namespace Zarvel.Game.Player;

/// <summary>Whether a spectator looks through the eyes or over the shoulder.</summary>
public enum SpectatorCameraType
{
    Fpp,
    Tpp,
}
