namespace Zarvel.Game.Services;

/// <summary>
/// Starts the cloud services once, however many ask. All callers share its outcome; after a failure the next one tries again.
/// </summary>
public static class CloudServicesInitialization
{
    public static bool Initializing => Latest.Start is { IsCompleted: false };
    public static bool IsInitialized => Latest.Start is { IsCompletedSuccessfully: true };

    static Attempt Latest => App.Current.One<Attempt>();

    public static Task InitializeAsync() =>
        Initializing || IsInitialized ? Latest.Start! : Latest.Start = StartAsync(OutsideServices.Current.Cloud);

    static async Task StartAsync(ICloudSdk cloud)
    {
        await cloud.StartAsync();
        if (!cloud.IsSignedIn)
            await cloud.SignInAnonymouslyAsync();
    }

    sealed class Attempt
    {
        public Task? Start { get; set; }
    }
}
