namespace Zarvel.Game.Services;

/// <summary>The app platform and its analytics.</summary>
public interface IFirebaseSdk
{
    Task<DependencyStatus> CheckAndFixDependenciesAsync();
    void CreateDefaultApp();
    void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters);
    void SetUserProperty(string name, string value);
}

/// <summary>Whether the device has what the service needs.</summary>
public enum DependencyStatus { Available, Unavailable }

/// <summary>Is always available, and sends nothing.</summary>
public class OfflineFirebase : IFirebaseSdk
{
    public Task<DependencyStatus> CheckAndFixDependenciesAsync() => Task.FromResult(DependencyStatus.Available);
    public void CreateDefaultApp() { }
    public virtual void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters) { }
    public void SetUserProperty(string name, string value) { }
}
