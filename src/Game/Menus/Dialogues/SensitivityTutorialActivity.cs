/*
 * Shows the first page, moves to the second on its OK button, and finishes on the second's. Start
 * and end are each told to the bus and to analytics, so that others can follow how long the
 * tutorial lasts.
 */
namespace Zarvel.Game.Menus;

/// <summary>Two pages that tell a newcomer where to set how fast he turns.</summary>
public sealed class SensitivityTutorialActivity : Component
{
    public const string Path = "UI/Activities/SensitivityTutorialActivity";

    public required Button _step1OkButton, _step2OkButton;
    public required Widget _step1, _step2;

    [Inject] Activity _activity = null!;

    protected override void OnStarted()
    {
        ShowPage(first: true);
        _step1OkButton.Clicked += () => ShowPage(first: false);
        _step2OkButton.Clicked += _activity.Finish;
        Post(new SensitivityTutorialStartEvent());
        Analytics.Event(AnalyticsEvent.SensitivityTutorialStart);
    }

    protected override void OnDestroyed()
    {
        // Sent on destruction and not on the last click, so the end is reported however the
        // dialogue is closed.
        Post(new SensitivityTutorialEndEvent());
        Analytics.Event(AnalyticsEvent.SensitivityTutorialEnd);
    }

    /// <summary>
    /// Both pages are set together, so exactly one of them is active.
    /// </summary>
    void ShowPage(bool first) => (_step1.Active, _step2.Active) = (first, !first);
}
