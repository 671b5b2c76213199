/*
 * Passes events, tutorial steps, user properties and fame movements to a list of adapters, each of
 * which talks to one analytics SDK. The public methods only shape their arguments; ForeachAdapter
 * does the sending and guards each call by itself. The list comes from the current App and is
 * built by the constructor of Adapters.
 */
namespace Zarvel.Game.Services;

/// <summary>The one way out for analytics. Every call goes to each adapter in turn; one that fails costs only its own copy.</summary>
public static class Analytics
{
    const string Fame = "Fame";

    public static bool CanReport => true;

    /// <summary>Values are whole numbers, floats, texts or bools; pass an enumeration value by its name.</summary>
    public static void Event(string name, IReadOnlyDictionary<string, object?>? parameters = null) =>
        ForeachAdapter(adapter => adapter.Event(name, parameters));

    /// <summary>
    /// Shorthand for an event with a single parameter.
    /// </summary>
    public static void Event(string name, string parameterKey, object? parameterValue) =>
        Event(name, new Dictionary<string, object?> { [parameterKey] = parameterValue });

    public static void Tutorial(int step) => ForeachAdapter(adapter => adapter.Tutorial(step));

    /// <summary>
    /// Named tutorials travel as an ordinary event with name and step, not through the adapters'
    /// own Tutorial call as the overload above does.
    /// </summary>
    public static void Tutorial(string tutorialName, int step) =>
        Event(AnalyticsEvent.NamedTutorial, new Dictionary<string, object?> { ["TutorialName"] = tutorialName, ["Step"] = step });

    public static void SetUserProperty(string propertyName, float value) =>
        ForeachAdapter(adapter => adapter.SetUserProperty(propertyName, value));

    public static void FameBalance(long amount) => ForeachAdapter(adapter => adapter.CurrencyBalance(Fame, amount));

    public static void FameAccrual(int amount, string source, bool purchased) =>
        ForeachAdapter(adapter => adapter.CurrencyAccrual(Fame, amount, source, purchased));

    static void ForeachAdapter(Action<IAnalyticsAdapter> call)
    {
        // The guard sits inside the loop, so an exception from one adapter does not keep the call
        // from those after it.
        foreach (var adapter in App.Current.One<Adapters>().All)
            Log.Guard(() => call(adapter), adapter);
    }

    sealed class Adapters
    {
        public Adapters()
        {
            var sdks = OutsideServices.Current;
            // Development builds also log to the console, and as the first adapter it gets each
            // call before the SDKs do.
            if (Device.DevelopmentBuild)
                All.Add(new AnalyticsAdapterLogToConsole());
            All.Add(new AnalyticsAdapterDevToDev(sdks.DevToDev));
            All.Add(new AnalyticsAdapterCloud(sdks.Cloud));
            All.Add(new AnalyticsAdapterFirebase(sdks.Firebase));
            // Recording is added only on devices that can bear it. The guard covers its
            // construction, so a failure there leaves the list with the adapters added above.
            if (AnalyticsAdapterSmartLook.IsDeviceGoodEnoughForRecording)
                Log.Guard(() => All.Add(new AnalyticsAdapterSmartLook(sdks.SmartLook)));
        }

        public List<IAnalyticsAdapter> All { get; } = [];
    }
}
