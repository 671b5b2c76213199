namespace Zarvel.Game.Services;

/// <summary>Starts the app platform, once it has found all that it depends on.</summary>
public sealed class FirebaseInitializer : Component
{
    protected override void OnStarted() => _ = StartAsync(OutsideServices.Current.Firebase);

    static async Task StartAsync(IFirebaseSdk firebase)
    {
        var status = await firebase.CheckAndFixDependenciesAsync();
        if (status == DependencyStatus.Available)
            firebase.CreateDefaultApp();
        else
            Log.Error($"Could not resolve all Firebase dependencies: {status}");
    }
}
