namespace Zarvel.Game.Hud;

/// <summary>Tells whether a value is away from its rest, or was so a moment ago.</summary>
public sealed class ValueChangeObserver(float rest, float cooldown = 0.2f)
{
    float _secondsLeft;

    public bool Changed => _secondsLeft > 0;

    public void Observe(float value, float seconds) => _secondsLeft = value != rest ? cooldown : _secondsLeft - seconds;
}
