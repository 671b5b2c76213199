/*
 * Shows the texts and buttons given to Set, and runs the matching callback once the player has
 * answered. A click or Enter leads through Answer, which closes the dialogue; going back leads
 * through OnBack to the cancel callback instead. Any callback may be null, in which case the
 * answer only closes the dialogue.
 */
namespace Zarvel.Game.Menus;

/// <summary>A question with one or two answers; Enter gives the last of them.</summary>
public sealed class ConfirmationActivity : Component, IActivityBackEvents, IFrameStep
{
    public const string Path = "UI/Activities/ConfirmationActivity";

    public required Label _titleText;
    public required Label _contentText;
    public required Button _leftButton;
    public required Button _rightButton;

    [Inject] Activity _activity = null!;
    Action? _onLeftButtonClick;
    Action? _onRightButtonClick;
    Action? _onCancelCallback;

    protected override void OnStarted()
    {
        // The callback is looked up at the click, so Set may be called before or after this and
        // the latest one counts.
        _leftButton.Clicked += () => Answer(_onLeftButtonClick);
        _rightButton.Clicked += () => Answer(_onRightButtonClick);
    }

    public void FrameStep()
    {
        // With two answers Enter clicks the right button; with one the right button is inactive,
        // and Enter clicks the left.
        if (Controls.Pressed("Enter"))
            (_rightButton.Active ? _rightButton : _leftButton).Click();
    }

    /// <summary>Asks before the program is closed.</summary>
    public static void AskToQuit(ActivityManager screens, string text = "Are you sure?") =>
        screens.Create<ConfirmationActivity>(Path).Set("Quit Game", text, "No", null, "Yes", App.Current.Quit, true, null);

    public void OnBack()
    {
        // Where going back is not allowed the dialogue stays open, so nothing has been cancelled
        // yet.
        if (_activity.CloseOnBack)
            _onCancelCallback?.Invoke();
    }

    public void Set(string title, string content, string buttonLabel, Action? clickCallback, bool allowBack, Action? cancelCallback)
    {
        Set(title, content, buttonLabel, clickCallback, "", null, allowBack, cancelCallback);
        // This must come after the longer Set, which turns the right button on.
        _rightButton.Active = false;
    }

    public void Set(
        string title,
        string content,
        string leftButtonLabel,
        Action? leftClickCallback,
        string rightButtonLabel,
        Action? rightClickCallback,
        bool allowBack,
        Action? cancelCallback)
    {
        _titleText.Text = title;
        _contentText.Text = content;
        _leftButton.Text.Text = leftButtonLabel;
        _rightButton.Text.Text = rightButtonLabel;
        // Turned on again in case this dialogue was last set up with a single answer.
        _rightButton.Active = true;
        _onLeftButtonClick = leftClickCallback;
        _onRightButtonClick = rightClickCallback;
        _onCancelCallback = cancelCallback;
        _activity.CloseOnBack = allowBack;
    }

    void Answer(Action? callback)
    {
        // Finishing comes first, so a callback that opens another screen does so after this one
        // has been told to close.
        _activity.Finish();
        callback?.Invoke();
    }
}
