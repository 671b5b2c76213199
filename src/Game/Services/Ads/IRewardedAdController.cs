namespace Zarvel.Game.Services;

/// <summary>Keeps one rewarded ad ready and shows it.</summary>
public interface IRewardedAdController
{
    bool IsSupported => true;

    void RequestAd();
    bool IsLoaded();
    bool IsLoading();

    /// <summary>Runs <paramref name="onReward"/> only if an ad was loaded and the viewer earned the reward.</summary>
    void ShowAd(Action? onReward);
}
