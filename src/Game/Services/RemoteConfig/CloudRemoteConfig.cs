/*
 * Fetches the remote configuration when the component starts and answers questions about its
 * switches. IsFetched turns true once the cloud reports a completed fetch.
 */
namespace Zarvel.Game.Services;

/// <summary>The keys under which the remote configuration holds its values.</summary>
public static class CloudRemoteConfigKeys
{
    public const string ShowClosedBetaScreen = "ShowClosedBetaScreen";
}

/// <summary>The app's switches, fetched from the cloud services once at start.</summary>
public sealed class CloudRemoteConfig : Component
{
    readonly ICloudSdk _cloud = OutsideServices.Current.Cloud;

    public bool IsFetched { get; private set; }

    /// <summary>
    /// A missing key and a value that is not a bool both give the default; even the text "true"
    /// does.
    /// </summary>
    public bool GetBool(string key, bool defaultValue) => _cloud.AppConfig.GetValueOrDefault(key) as bool? ?? defaultValue;

    protected override void OnStarted()
    {
        // Subscribing comes first, because the offline cloud raises the event during the fetch
        // call itself.
        _cloud.FetchCompleted += OnFetchCompleted;
        _ = FetchAsync();
    }

    protected override void OnDestroyed() => _cloud.FetchCompleted -= OnFetchCompleted;

    void OnFetchCompleted() => IsFetched = true;

    async Task FetchAsync()
    {
        try
        {
            // Without a connection only the sign-in is skipped; the configuration is still asked
            // for.
            if (_cloud.IsReachable)
                await CloudServicesInitialization.InitializeAsync();
            await _cloud.FetchConfigAsync();
        }
        catch (Exception error)
        {
            // The caller discards the task, so a failure that was not caught here would go
            // unnoticed.
            Log.Exception(error, this);
        }
    }
}
