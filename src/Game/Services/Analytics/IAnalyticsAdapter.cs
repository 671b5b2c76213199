namespace Zarvel.Game.Services;

/// <summary>One analytics service. Where it has no call of its own for something, that goes as a plain event or not at all.</summary>
public interface IAnalyticsAdapter
{
    void Event(string eventName, IReadOnlyDictionary<string, object?>? parameters);

    void Tutorial(int step) => Event(AnalyticsEvent.Tutorial, new Dictionary<string, object?> { ["Step"] = step });

    void CurrencyBalance(string currency, long amount) { }

    void CurrencyAccrual(string currency, int amount, string source, bool purchased) => Event(
        AnalyticsEvent.CurrencyAccrual,
        new Dictionary<string, object?> { ["Currency"] = currency, ["Amount"] = amount, ["Source"] = source, ["Purchased"] = purchased });

    void SetUserProperty(string propertyName, float value) { }
}
