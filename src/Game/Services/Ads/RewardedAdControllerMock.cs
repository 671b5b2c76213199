/*
 * Imitates the cycle of a real ad: a request becomes loaded after a delay, showing uses the ad up
 * and opens the timer screen, and either outcome of that screen leads to the next request.
 */
namespace Zarvel.Game.Services;

/// <summary>For builds without an ad network: its "ad" is a screen with a timer.</summary>
public sealed class RewardedAdControllerMock : Component, IRewardedAdController
{
    const float SecondsToLoad = 2.5f;
    const float SecondsBeforeNextRequest = 0.5f;

    [Inject] UIToastMessage _uiToastMessage = null!;
    [Inject] ActivityManagerProxy _activityManagerProxy = null!;
    bool _isLoading;
    bool _isLoaded;

    public bool IsLoaded() => _isLoaded;

    public bool IsLoading() => _isLoading;

    public void RequestAd()
    {
        if (_isLoaded || _isLoading)
            return;

        _isLoading = true;
        this.RunAfter(SecondsToLoad, OnLoaded, realtime: true);
    }

    public void ShowAd(Action? onReward)
    {
        if (!_isLoaded)
        {
            // Nothing to show, so the reward is not given, but an ad is started for the next try.
            RequestAd();
            return;
        }

        // One load is good for one showing.
        _isLoaded = false;
        var ad = _activityManagerProxy.ActivityManager.Create<RewardedAdMockActivity>(RewardedAdMockActivity.Path);
        ad.OnReward = () => End(onReward);
        ad.OnCancel = () => End(() => _uiToastMessage.Show("Rewarded Ad Canceled"));
    }

    void OnLoaded()
    {
        (_isLoaded, _isLoading) = (true, false);
        Log.Info($"Rewarded ad loaded: {_isLoaded}");
    }

    void End(Action? outcome)
    {
        outcome?.Invoke();
        // With the 2.5 seconds of loading, the next ad is ready about 3 seconds after this one
        // ends.
        this.RunAfter(SecondsBeforeNextRequest, RequestAd, realtime: true);
    }
}
