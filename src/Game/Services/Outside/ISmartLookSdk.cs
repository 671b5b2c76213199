namespace Zarvel.Game.Services;

/// <summary>The service that records how people use the interface.</summary>
public interface ISmartLookSdk
{
    void SetupAndStartRecording();
    void TrackCustomEvent(string name, string? json);
}

/// <summary>Records nothing.</summary>
public sealed class OfflineSmartLook : ISmartLookSdk
{
    public void SetupAndStartRecording() { }
    public void TrackCustomEvent(string name, string? json) { }
}
