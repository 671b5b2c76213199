namespace Zarvel.Game.Hud;

/// <summary>Tells the HUD the round's number, clock and overtime in the modes that keep those in variables and announce nothing.</summary>
public sealed class UIRoundClockSource : Component, IFrameStep
{
    public Label? _roundNumber;

    [Inject] GameModeBase _gameMode = null!;

    int _toldSeconds = -1;
    bool _toldOverTime;

    public void FrameStep()
    {
        var settings = _gameMode.GameModeSettings;
        _roundNumber?.Set(Math.Max(_gameMode.CurrentRound, 1));
        var overTime = _gameMode is { OverTimer: true, RoundInProgress: true };
        if (_toldOverTime != overTime)
            Post(new OverTimeUpdatedEvent(_toldOverTime = overTime));

        var seconds = Maths.CeilToInt(_gameMode.RoundTimer);
        if (seconds == _toldSeconds || !(_gameMode.TimerOn || _gameMode.OverTimer))
            return;
        _toldSeconds = seconds;
        Post(new RoundTimerUpdatedEvent(seconds, settings.RoundTime, _gameMode.OverTimer, _gameMode.CurrentRound, settings.RoundsCount));
    }
}
