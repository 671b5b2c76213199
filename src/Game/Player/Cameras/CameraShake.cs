namespace Zarvel.Game.Player;

/// <summary>A shake that fades out. Its timer and its duration run towards each other, so it lasts half the duration.</summary>
struct CameraShake(float strength, float duration, float frequency)
{
    float _duration = duration;
    float _timer;

    public readonly float Frequency => frequency;
    public readonly bool Running => _duration > 0;

    /// <summary>Returns the amplitude after so many more seconds.</summary>
    public float Advance(float seconds)
    {
        _timer += seconds;
        _duration -= seconds;
        if (_duration <= _timer)
            _duration = 0;
        return Running ? strength * (1 - _timer / _duration) : 0;
    }
}
