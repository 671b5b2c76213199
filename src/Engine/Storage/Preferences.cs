namespace Zarvel.Engine;

/// <summary>Small values by key that survive restarts. A key read as another kind than it was set gives the default.</summary>
public static class Preferences
{
    const string Aside = ".damaged";

    static Store Current => App.Current.One<Store>();

    public static int Get(string key, int otherwise) => Current.Values.GetValueOrDefault(key) as int? ?? otherwise;

    public static float Get(string key, float otherwise) => Current.Values.GetValueOrDefault(key) as float? ?? otherwise;

    public static string Get(string key, string otherwise) => Current.Values.GetValueOrDefault(key) as string ?? otherwise;

    /// <summary>A record stored as JSON text. A text that cannot be read is logged, kept aside and counts as none.</summary>
    public static T? GetJson<T>(string key, Func<T, bool>? makesSense = null) where T : class
    {
        try
        {
            var record = Get(key, "") is { Length: > 0 } text ? Json.ReadSaved<T>(text) : null;
            return record is null || makesSense?.Invoke(record) != false
                ? record
                : throw new InvalidDataException("It holds values that the game cannot have written.");
        }
        catch (Exception error) when (error is System.Text.Json.JsonException or InvalidDataException)
        {
            Log.Error($"The preference {key} is unreadable ({error.Message}) and starts anew. The damaged one is kept as {key}{Aside}.");
            Set(key + Aside, Get(key, ""));
            Delete(key);
            return null;
        }
    }

    public static void Set(string key, int value) => Current.Set(key, value);

    public static void Set(string key, float value) => Current.Set(key, value);

    public static void Set(string key, string value) => Current.Set(key, value);

    /// <summary>Whether something that is told or given only once has happened.</summary>
    public static bool IsMarked(string key) => Get(key, 0) == 1;

    public static void Mark(string key, bool on = true)
    {
        Set(key, on ? 1 : 0);
        Flush();
    }

    public static bool Has(string key) => Current.Values.ContainsKey(key);

    public static void Delete(string key) => Current.Changed |= Current.Values.Remove(key);

    public static void DeleteAll()
    {
        Current.Values.Clear();
        Current.Changed = true;
    }

    /// <summary>
    /// Has changes written as this frame ends. Otherwise that happens with the next file that is saved, or within a few seconds, and when
    /// the app ends; by a server never.
    /// </summary>
    public static void Flush() => Current.Flush();

    sealed class Store : IDisposable
    {
        const string FileName = "preferences.sav";
        const double SecondsBetweenWrites = 3;

        double _nextWrite;

        public Store()
        {
            if (Device.IsDedicatedServer)
                return;

            // What a payment notes here must not outlive the payment, nor be lost without it.
            Files.Writing += Flush;
            App.Current.On(Stage.Destruction, FlushWhenDue);
        }

        public Dictionary<string, object> Values { get; } = Load();

        public bool Changed { get; set; }

        public void Set(string key, object value)
        {
            Changed |= !value.Equals(Values.GetValueOrDefault(key));
            Values[key] = value;
        }

        public void Flush()
        {
            if (!Changed || Device.IsDedicatedServer)
                return;
            Files.Replace(FileName, Records.Write(Values));
            Changed = false;
        }

        public void Dispose() => Flush();

        void FlushWhenDue()
        {
            if (!Changed || Time.RealNow < _nextWrite)
                return;
            _nextWrite = Time.RealNow + SecondsBetweenWrites;
            Flush();
        }

        static Dictionary<string, object> Load()
        {
            try
            {
                return Files.Exists(FileName) ? Records.Read<Dictionary<string, object>>(Files.Read(FileName)) ?? [] : [];
            }
            catch (Exception error) when (Files.IsUnreadable(error))
            {
                Files.KeepAside(FileName, error);
                return [];
            }
        }
    }
}
