/*
 * Ends in one of two outcomes that its creator sets as callbacks: the cancel button gives
 * OnCancel, while the timer or the instant button gives OnReward.
 */
namespace Zarvel.Game.Services;

/// <summary>The screen that stands in for a rewarded ad.</summary>
public sealed class RewardedAdMockActivity : Component
{
    public const string Path = "UI/Activities/Debug/MockedRewardedAdActivity";

    public required UIFillImageTimer _uiFillImageTimer;
    public required Button _cancelButton;
    public required Button _instantComplete;
    public float _adDuration = 5;

    [Inject] Activity _activity = null!;

    public Action? OnReward { get; set; }
    public Action? OnCancel { get; set; }

    protected override void OnStarted()
    {
        // The lambdas read the properties when clicked, so they may be set after creation, and a
        // click after the end finds null.
        _cancelButton.Clicked += () => End(OnCancel);
        _instantComplete.Active = Device.DevelopmentBuild;
        _instantComplete.Clicked += () => End(OnReward);
        _uiFillImageTimer.Set(_adDuration);
        _uiFillImageTimer.StartTimer();
        this.RunAfter(_adDuration, () => End(OnReward), realtime: true);
    }

    void End(Action? outcome)
    {
        // The buttons are still there while the screen fades.
        (OnReward, OnCancel) = (null, null);
        // Stops the countdown, which would otherwise end the screen a second time.
        StopRoutines();
        _activity.Finish();
        outcome?.Invoke();
    }
}
