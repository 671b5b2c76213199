/*
 * Writes each event as one log line, and sends balances the same way because the interface's
 * default would drop them.
 */
namespace Zarvel.Game.Services;

/// <summary>Shows developers in the log what is being reported.</summary>
public sealed class AnalyticsAdapterLogToConsole : IAnalyticsAdapter
{
    public void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        // A null map becomes an empty text, leaving only empty braces.
        var entries = string.Concat(parameters?.Select(entry => $"{{ {entry.Key}: {entry.Value} }} ") ?? []);
        Log.Info($"AnalyticsEvent: <b>{eventName}</b> {{ {entries}}}");
    }

    public void CurrencyBalance(string currency, long amount) =>
        Event(AnalyticsEvent.CurrencyBalance, new Dictionary<string, object?> { ["Currency"] = currency, ["Amount"] = amount });
}
