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

        // The serializer's first text takes longer than a picture, and the game's first event comes as a match's shop opens.
        Task.Run(() => Write(new Dictionary<string, object?> { ["Text"] = "", ["Number"] = 0, ["Ratio"] = 0f }));
    }

    public static bool IsDeviceGoodEnoughForRecording => Device.MemoryMegabytes > TooFewMegabytes;

    public void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters) =>
        _sdk.TrackCustomEvent(eventName, parameters is null ? null : Write(parameters));

    static string Write(IReadOnlyDictionary<string, object?> parameters) => JsonSerializer.Serialize(parameters);
}
