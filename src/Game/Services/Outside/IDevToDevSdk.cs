namespace Zarvel.Game.Services;

/// <summary>The analytics service that also runs A/B tests.</summary>
public interface IDevToDevSdk
{
    /// <summary>The A/B-test values in force: the defaults, until others are received and applied.</summary>
    IReadOnlyDictionary<string, object> Config { get; }

    void Initialize(DevToDevSetup setup, DevToDevRemoteConfig listener);
    void ApplyConfig();
    void CustomEvent(string name, IReadOnlyDictionary<string, object>? parameters);
    void Tutorial(int step);
    void CurrentBalance(string currency, long amount);
    void CurrencyAccrual(string currency, int amount, string source, bool bought);
    void SetUserValue(string name, double value);
}

/// <summary>What the analytics service is started with.</summary>
public sealed record DevToDevSetup(
    string ApplicationVersion, int LogLevel, bool Tracking, float SecondsToWaitForConfig, IReadOnlyDictionary<string, object> Defaults);

/// <summary>Sends nothing, and knows only the defaults.</summary>
public class OfflineDevToDev : IDevToDevSdk
{
    public IReadOnlyDictionary<string, object> Config { get; private set; } = new Dictionary<string, object>();

    public void Initialize(DevToDevSetup setup, DevToDevRemoteConfig listener)
    {
        Config = setup.Defaults;
        listener.OnReceived(success: false);
    }

    public void ApplyConfig() { }
    public virtual void CustomEvent(string name, IReadOnlyDictionary<string, object>? parameters) { }
    public void Tutorial(int step) { }
    public void CurrentBalance(string currency, long amount) { }
    public void CurrencyAccrual(string currency, int amount, string source, bool bought) { }
    public void SetUserValue(string name, double value) { }
}
