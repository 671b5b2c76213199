/*
 * Stands between screens and the ad controller, passing its state through and wrapping the reward
 * callback so that analytics hears of it. The first ad is requested on start.
 */
namespace Zarvel.Game.Services;

/// <summary>Where screens ask for a rewarded ad; it reports each show and each reward.</summary>
public sealed class RewardedAdManager : Component
{
    const string LocationKey = "LocationId";

    [Inject] IRewardedAdController _rewardedAdController = null!;
    [Inject] UIToastMessage _toast = null!;

    public bool IsSupported => _rewardedAdController.IsSupported;
    public bool Loaded => _rewardedAdController.IsLoaded();
    public bool Loading => _rewardedAdController.IsLoading();

    public void RequestAd() => _rewardedAdController.RequestAd();

    public void ShowAdOrSayNotReady(string locationId, Action? onReward)
    {
        if (Loaded)
            ShowAd(locationId, onReward);
        else
            _toast.Show("Ad not ready.");
    }

    /// <summary>
    /// Expects a loaded ad, because the show is reported before the controller is asked.
    /// </summary>
    public void ShowAd(string locationId, Action? onReward)
    {
        Analytics.Event(AnalyticsEvent.RewardedAdShow, LocationKey, locationId);
        _rewardedAdController.ShowAd(() =>
        {
            // Reported before the caller's own callback, so an exception there cannot lose the
            // event.
            Analytics.Event(AnalyticsEvent.RewardedAdComplete, LocationKey, locationId);
            onReward?.Invoke();
        });
    }

    protected override void OnStarted() => RequestAd();
}
