namespace Zarvel.Game.Services;

/// <summary>Reports to the cloud services, whose start it sets off without waiting for it.</summary>
public sealed class AnalyticsAdapterCloud : IAnalyticsAdapter
{
    readonly ICloudSdk _sdk;

    public AnalyticsAdapterCloud(ICloudSdk sdk)
    {
        _sdk = sdk;
        _ = CloudServicesInitialization.InitializeAsync();
    }

    public void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters) =>
        _sdk.CustomData(eventName, parameters ?? new Dictionary<string, object?>());
}
