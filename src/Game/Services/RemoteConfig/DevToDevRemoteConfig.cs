namespace Zarvel.Game.Services;

/// <summary>The A/B-test values. Without a received configuration they are the defaults.</summary>
public sealed class DevToDevRemoteConfig
{
    public const string GameSettingsKey = "GameSettings";
    public const string MovementSensitivityKey = "MovementSensitivity";

    public bool Received { get; private set; }

    /// <summary>The test group that plays against the other bot difficulty and sees no start cutscene.</summary>
    public bool UsesAlternativeGameSettings => Received && RemoteString(GameSettingsKey) == "0.41";

    public IReadOnlyDictionary<string, object> Values => Sdk.Config;

    static IDevToDevSdk Sdk => OutsideServices.Current.DevToDev;

    public string RemoteString(string key) => Values.GetValueOrDefault(key)?.ToString() ?? "";

    public bool RemoteBool(string key) => bool.TryParse(RemoteString(key), out var value) && value;

    public float RemoteFloat(string key) => float.TryParse(RemoteString(key), out var value) ? value : 0;

    public void OnReceived(bool success) => Received = success;

    public void OnPrepareToChange()
    {
        // Nothing holds on to the old values.
    }

    public void OnChanged(bool result, string? exceptionText) => Sdk.ApplyConfig();
}
