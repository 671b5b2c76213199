namespace Zarvel.Game.Player;

/// <summary>The time in which the Combo perk chains any number of slides: it opens with its first use, runs out and refills.</summary>
sealed class ComboWindow(SlidesSettingsSO settings)
{
    float _secondsLeft = settings.ComboDuration;
    float _refilledSeconds;
    bool _ready = true;

    public bool Activated { get; private set; }

    /// <summary>Opens the window if it is ready; returns whether it is open.</summary>
    public bool TryActivate() => Activated |= _ready;

    public void Update()
    {
        if (Activated)
            RunOut();
        else if (!_ready)
            Refill();
    }

    void RunOut()
    {
        _secondsLeft = MathF.Max(0, _secondsLeft - Time.Delta);
        if (_secondsLeft == 0)
            (Activated, _ready, _refilledSeconds) = (false, false, 0);
        Post(new SlideComboTimerUpdatedEvent(_secondsLeft / settings.ComboDuration));
    }

    void Refill()
    {
        _refilledSeconds = MathF.Min(settings.ComboRefillTime, _refilledSeconds + Time.Delta);
        if (_refilledSeconds == settings.ComboRefillTime)
            (_ready, _secondsLeft) = (true, settings.ComboDuration);
        Post(new SlideComboTimerUpdatedEvent(_refilledSeconds / settings.ComboRefillTime));
    }
}
