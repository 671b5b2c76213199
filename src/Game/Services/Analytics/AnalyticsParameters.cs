namespace Zarvel.Game.Services;

/// <summary>Brings parameters into the few kinds that typed SDKs take.</summary>
static class AnalyticsParameters
{
    /// <summary>Numbers are widened to 64 bits and entries of unknown kinds left out; none for an absent or empty map.</summary>
    public static Dictionary<string, object>? Widen(IReadOnlyDictionary<string, object?>? parameters, Func<bool, object> flag)
    {
        if (parameters is not { Count: > 0 })
            return null;

        Dictionary<string, object> widened = [];
        foreach (var (key, value) in parameters)
        {
            var kept = value switch
            {
                int whole => (long)whole,
                float fraction => (double)fraction,
                bool set => flag(set),
                long or double or string => value,
                _ => null,
            };
            if (kept is not null)
                widened[key] = kept;
        }

        return widened;
    }
}
