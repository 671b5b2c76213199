/*
 * Sends events and user properties to the SDK, while tutorial steps and accruals arrive as plain
 * events through the interface's defaults and balances are dropped.
 */
namespace Zarvel.Game.Services;

/// <summary>Reports to the app platform, which knows no bools.</summary>
public sealed class AnalyticsAdapterFirebase(IFirebaseSdk sdk) : IAnalyticsAdapter
{
    public void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters) =>
        sdk.LogEvent(eventName, AnalyticsParameters.Widen(parameters, set => set ? "true" : "false"));

    public void SetUserProperty(string propertyName, float value) => sdk.SetUserProperty(propertyName, $"{value}");
}
