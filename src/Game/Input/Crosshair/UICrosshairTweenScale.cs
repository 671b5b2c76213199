namespace Zarvel.Game.Input;

/// <summary>Makes the crosshair swell with each shot and settle again.</summary>
public sealed class UICrosshairTweenScale : Component, ILateStep
{
    public float _duration = 0.1f;
    public float _punch = 0.5f;

    // Counted by hand: a tween for every pellet of every shot would be garbage.
    float _secondsLeft;

    protected override void OnEnabled() => Register(this);

    protected override void OnDisabled() => UnRegister(this);

    [Subscribe]
    public void OnRecoilApplied(RecoilAppliedEvent e) => _secondsLeft = _duration;

    public void LateStep()
    {
        var share = Maths.Clamp01(_secondsLeft / _duration);
        SceneObject.Need<Widget>().Scale = new Vector2(1 + _punch * share * share);
        _secondsLeft -= Time.Delta;
    }
}
