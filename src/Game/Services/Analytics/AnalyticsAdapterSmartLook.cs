using System.Text.Json;

namespace Zarvel.Game.Services;

/// <summary>Marks events in the recording of a session.</summary>
public sealed class AnalyticsAdapterSmartLook : IAnalyticsAdapter
{
    const int TooFewMegabytes = 2900;

    readonly ISmartLookSdk _sdk;

    public AnalyticsAdapterSmartLook(ISmartLookSdk sdk)
    {
        _sdk = sdk;
        sdk.SetupAndStartRecording();
    }

    public static bool IsDeviceGoodEnoughForRecording => Device.MemoryMegabytes > TooFewMegabytes;

    public void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters) =>
        _sdk.TrackCustomEvent(eventName, parameters is null ? null : JsonSerializer.Serialize(parameters));
}
