namespace Zarvel.Game.Services;

/// <summary>The cloud services that bring analytics and the app's remote configuration.</summary>
public interface ICloudSdk
{
    event Action? FetchCompleted;

    /// <summary>Whether the device has an internet connection.</summary>
    bool IsReachable { get; }

    bool IsSignedIn { get; }
    IReadOnlyDictionary<string, object> AppConfig { get; }

    Task StartAsync();
    Task SignInAnonymouslyAsync();
    Task FetchConfigAsync();
    void CustomData(string name, IReadOnlyDictionary<string, object?> parameters);
}

/// <summary>Answers at once, with an empty configuration.</summary>
public class OfflineCloud : ICloudSdk
{
    public event Action? FetchCompleted;

    public bool IsReachable { get; init; }
    public bool IsSignedIn { get; private set; }
    public IReadOnlyDictionary<string, object> AppConfig { get; init; } = new Dictionary<string, object>();

    public virtual Task StartAsync() => Task.CompletedTask;

    public Task SignInAnonymouslyAsync()
    {
        IsSignedIn = true;
        return Task.CompletedTask;
    }

    public virtual Task FetchConfigAsync()
    {
        FetchCompleted?.Invoke();
        return Task.CompletedTask;
    }

    public virtual void CustomData(string name, IReadOnlyDictionary<string, object?> parameters) { }
}
