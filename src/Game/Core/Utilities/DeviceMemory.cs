namespace Zarvel.Game.Core;

/// <summary>The memory by which a quality preset is chosen.</summary>
public static class DeviceMemory
{
    public static float GetAvailableMegabytes() => Device.MemoryMegabytes;
}
