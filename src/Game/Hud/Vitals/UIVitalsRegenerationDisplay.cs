namespace Zarvel.Game.Hud;

/// <summary>A bar that is there only while health or armour comes back, and follows it smoothly.</summary>
public sealed class UIVitalsRegenerationDisplay : BusComponent, IFrameStep
{
    public required Widget _canvasGroup;
    public required Panel _progressImage;
    public required Panel _gradientProgressImage;
    public Colour _lifeColor = Colour.White;
    public Colour _armorColor = Colour.Blue;
    public float _lerpSpeed = 10;
    public float _fadeInDuration = 0.2f;
    public Ease _fadeInEase = Ease.InSine;
    public float _fadeOutDelay = 0.1f;
    public float _fadeOutDuration = 0.35f;
    public Ease _fadeOutEase = Ease.OutSine;
    FadingGroup _bar = null!;
    PlayerTeamController? _controller;
    RegenerationObserver _health;
    RegenerationObserver _armor;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        _controller = e.LocalController;
        StartObserving();
    }

    public void FrameStep()
    {
        if (!_controller.Exists())
            return;

        var vitals = _controller.Vitals;
        var healthRises = _health.Step(vitals.CurrentHealth, vitals.MaxHealth);
        var armorRises = _armor.Step(vitals.CurrentArmor, vitals.MaxArmor);
        if (healthRises)
        {
            Show(ref _health.Displayed, vitals.CurrentHealth, vitals.MaxHealth, _lifeColor);
        }
        else if (armorRises)
        {
            Show(ref _armor.Displayed, vitals.CurrentArmor, vitals.MaxArmor, _armorColor);
        }
        else
        {
            (_health.Displayed, _armor.Displayed) = (vitals.CurrentHealth, vitals.CurrentArmor);
            _bar.Hide(_fadeOutDuration, _fadeOutEase, _fadeOutDelay);
        }
    }

    protected override void OnCreated()
    {
        _bar = new FadingGroup(_canvasGroup);
        base.OnCreated();
    }

    // The bar is hidden from a death to the respawn, whose full health is no regeneration.
    protected override void OnEnabled() => StartObserving();

    void StartObserving()
    {
        if (_controller.Exists())
            (_health, _armor) = (new(_controller.Vitals.CurrentHealth), new(_controller.Vitals.CurrentArmor));
    }

    void Show(ref float displayed, float current, float maximum, Colour colour)
    {
        _bar.Show(_fadeInDuration, _fadeInEase);
        displayed = Maths.Lerp(displayed, current, Time.Delta * _lerpSpeed);
        _progressImage.Fill = _gradientProgressImage.Fill = Shares.Of(displayed, maximum);
        _progressImage.Colour = _gradientProgressImage.Colour = colour;
    }

    /// <summary>Watches one value. It rises in ticks, so it counts as regenerating for a moment after each.</summary>
    struct RegenerationObserver(float start)
    {
        const float RegenerationCooldown = 0.2f;
        const float CaughtUp = 0.01f;

        public float Displayed = start;
        float _last = start;
        float _cooldown;

        /// <summary>Whether the value was or is regenerating, or its bar has yet to catch up.</summary>
        public bool Step(float value, float maximum)
        {
            var was = _cooldown > 0;
            _cooldown = Maths.Approximately(value, maximum) ? 0 : value > _last ? RegenerationCooldown : _cooldown - Time.Delta;
            _last = value;
            return was || _cooldown > 0 || value - Displayed > CaughtUp;
        }
    }
}
