namespace Zarvel.Game.Services;

/// <summary>The social network, which only hears that the app was opened.</summary>
public interface IFacebookSdk
{
    bool IsInitialized { get; }

    void Initialize(Action onComplete);
    void ActivateApp();
}

/// <summary>Starts at once, and tells nobody.</summary>
public sealed class OfflineFacebook : IFacebookSdk
{
    public bool IsInitialized { get; private set; }

    public void Initialize(Action onComplete)
    {
        IsInitialized = true;
        onComplete();
    }

    public void ActivateApp() { }
}
