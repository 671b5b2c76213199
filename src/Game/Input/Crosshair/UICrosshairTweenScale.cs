namespace Zarvel.Game.Input;

/// <summary>Makes the crosshair swell with each shot and swing back to rest.</summary>
public sealed class UICrosshairTweenScale : Component, ILateStep
{
    const int Vibrations = 10;

    public float _duration = 0.1f;
    public float _punch = 0.5f;
    public Ease _ease = Ease.OutSine;

    // Counted by hand: a tween for every pellet of every shot would be garbage.
    float _secondsLeft;

    protected override void OnEnabled() => Register(this);

    protected override void OnDisabled() => UnRegister(this);

    [Subscribe]
    public void OnRecoilApplied(RecoilAppliedEvent e) => _secondsLeft = _duration;

    public void LateStep()
    {
        // The vibrations are those of a whole second. Out and back is the least, and each swing is weaker than the last.
        var swings = Math.Max((int)(Vibrations * _duration), 2) - 1;
        var passed = _ease.At(1 - Maths.Clamp01(_secondsLeft / _duration)) * swings;
        var strength = 1 - MathF.Floor(passed) / swings;
        SceneObject.Need<Widget>().Scale = new Vector2(1 + _punch * strength * float.SinPi(passed));
        _secondsLeft -= Time.Delta;
    }
}
