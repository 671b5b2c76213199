namespace Zarvel.Game.Services;

/// <summary>The ad network with its one rewarded ad. It may raise its notices outside the frame.</summary>
public interface IAdSdk
{
    event Action<AdNotice, string>? Noticed;

    bool IsLoaded { get; }

    void Initialize(Action onComplete);
    void Load();
    void Show();
}

/// <summary>What the ad service tells of an ad.</summary>
public enum AdNotice { Loaded, FailedToLoad, RewardEarned, FailedToShow, Closed }

/// <summary>Starts at once, and never has an ad to show.</summary>
public sealed class OfflineAds : IAdSdk
{
    public event Action<AdNotice, string>? Noticed;

    public bool IsLoaded => false;

    public void Initialize(Action onComplete) => onComplete();
    public void Load() => Noticed?.Invoke(AdNotice.FailedToLoad, "This build has no ads.");
    public void Show() => Noticed?.Invoke(AdNotice.FailedToShow, "This build has no ads.");
}
