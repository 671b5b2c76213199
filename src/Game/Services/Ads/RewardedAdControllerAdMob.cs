/*
 * Wraps the ads SDK: requests and shows go out as direct calls, and results come back as notices
 * that Handle turns into state on the main thread. It keeps one pending reward callback and one
 * loading flag. Closing an ad leads to the next request.
 */
namespace Zarvel.Game.Services;

/// <summary>The ad network's rewarded ad. The SDK's notices may come from any thread, so each is handled in the next frame.</summary>
public sealed class RewardedAdControllerAdMob : Component, IRewardedAdController, IInitialize, IDisposable
{
    const float SecondsBeforeNextRequest = 1;

    readonly App _app = App.Current;
    readonly IAdSdk _rewardedAd = OutsideServices.Current.Ads;
    [Inject] IAdManager _adManager = null!;
    bool _isLoading;
    Action? _onReward;

    public void Initialize() => _rewardedAd.Noticed += OnNoticed;

    public void Dispose() => _rewardedAd.Noticed -= OnNoticed;

    public bool IsLoaded() => _rewardedAd.IsLoaded;

    public bool IsLoading() => _isLoading;

    /// <summary>
    /// The cast requires that the injected manager is the AdMob one.
    /// </summary>
    public void RequestAd() => ((AdManagerAdMob)_adManager).RunAfterInitialized(() =>
    {
        Log.Info("AdMob ad request.");
        // Checked when the action runs, not when it is queued, so several requests made before the
        // SDK starts lead to a single load.
        if (IsLoaded() || _isLoading)
            return;

        _isLoading = true;
        _rewardedAd.Load();
    });

    public void ShowAd(Action? onReward)
    {
        if (!IsLoaded())
            return;

        // Stored before showing, so that the reward notice finds it.
        _onReward = onReward;
        _rewardedAd.Show();
    }

    void OnNoticed(AdNotice notice, string error) => _app.RunOnMainThread(() => Handle(notice, error));

    void Handle(AdNotice notice, string error)
    {
        switch (notice)
        {
            case AdNotice.Loaded or AdNotice.FailedToLoad:
                Log.Info(notice == AdNotice.Loaded ? "AdMob ad loaded." : $"AdMob failed to load ad. {error}");
                // Cleared on failure too, or RequestAd would turn away every later request.
                _isLoading = false;
                break;
            case AdNotice.RewardEarned:
                var reward = _onReward;
                // Cleared before the call, so a repeated notice pays nothing and a callback that
                // shows another ad does not lose its new reward.
                _onReward = null;
                reward?.Invoke();
                break;
            case AdNotice.FailedToShow:
                _onReward = null;
                break;
            case AdNotice.Closed:
                this.RunAfter(SecondsBeforeNextRequest, RequestAd, realtime: true);
                break;
        }
    }
}
