/*
 * Passes each report to an SDK call made for it, replacing every default of the interface, so
 * nothing falls back to a plain event.
 */
namespace Zarvel.Game.Services;

/// <summary>Reports to the analytics service that also runs the A/B tests.</summary>
public sealed class AnalyticsAdapterDevToDev(IDevToDevSdk sdk) : IAnalyticsAdapter
{
    /// <summary>
    /// Flags stay bools here, and an absent or empty map reaches the SDK as null.
    /// </summary>
    public void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters) =>
        sdk.CustomEvent(eventName, AnalyticsParameters.Widen(parameters, set => set));

    public void Tutorial(int step) => sdk.Tutorial(step);

    public void CurrencyBalance(string currency, long amount) => sdk.CurrentBalance(currency, amount);

    public void CurrencyAccrual(string currency, int amount, string source, bool purchased) =>
        sdk.CurrencyAccrual(currency, amount, source, purchased);

    public void SetUserProperty(string propertyName, float value) => sdk.SetUserValue(propertyName, value);
}
