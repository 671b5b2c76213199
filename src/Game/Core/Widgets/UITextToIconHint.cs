namespace Zarvel.Game.Core;

/// <summary>A hint that is a text at first and then folds into an icon; a click unfolds it for a while.</summary>
public sealed class UITextToIconHint : Component
{
    public float _startSwitchAfter = 3;
    public float _switchAfter = 2;
    public required UITwoItemsScaleSwitch _switch;
    public Button? _showIconHintButton;
    Routine? _switchRoutine;

    protected override void OnStarted()
    {
        _showIconHintButton?.Clicked += ShowText;
        _switchRoutine = Run(SwitchToIcon(_startSwitchAfter));
    }

    void ShowText()
    {
        if (_switchRoutine is { IsDone: false })
            return;

        _switch.SwitchToFirst(instant: true);
        _switchRoutine = Run(SwitchToIcon(_switchAfter));
    }

    IEnumerator<Wait> SwitchToIcon(float seconds)
    {
        yield return Wait.Seconds(seconds);
        _switch.SwitchToSecond(instant: false);
    }
}
