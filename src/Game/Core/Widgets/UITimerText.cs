namespace Zarvel.Game.Core;

/// <summary>Counts whole seconds upwards.</summary>
public sealed class UITimerText : Component, IFrameStep
{
    public required Label _timerText;
    float _time;
    int _displayedTimeInSeconds;
    bool _running;

    public void FrameStep()
    {
        if (_running)
            RefreshTimerText(_time += Time.Delta);
    }

    public void StartTimer() => _running = true;

    public void StopTimer() => _running = false;

    public void RefreshTimerText(float timeInSeconds)
    {
        if ((int)timeInSeconds != _displayedTimeInSeconds)
            SetDisplayedTime((int)timeInSeconds);
    }

    public void SetDisplayedTime(int seconds)
    {
        _displayedTimeInSeconds = seconds;
        _timerText.Set(seconds);
    }

    protected override void OnStarted() => SetDisplayedTime(0);
}
