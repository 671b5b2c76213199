namespace Zarvel.Game.Hud;

/// <summary>A hit on the local player: whose forward is his view, and the level direction towards the shooter.</summary>
public readonly record struct HitToDisplay(Colour Color, SceneObject LookDirectionTransform, Vector3 Direction);

/// <summary>An arc around the crosshair that keeps pointing at the shooter while the player turns, then shrinks and fades.</summary>
public sealed class UIHitDisplayItem : Component, ILateStep
{
    public required Widget _canvasGroup;
    public required UICenteredCircleFillImage _gradientFill;
    public required UICenteredCircleFillImage _solidFill;
    public required Panel _triangleImage;
    public float _fullHitSize = 0.3f;
    public float _shrinkedSize = 0.05f;
    public float _shrinkDelay = 2;
    public float _shrinkDuration = 2;
    public Ease _shrinkEase = Ease.OutSine;
    public float _fadeOutDuration = 0.5f;
    public Ease _fadeOutEase = Ease.OutSine;
    float _shownAt;
    Action? _onDone;

    public HitToDisplay Hit { get; private set; }

    // By the clock, since a tween for every bullet taken would be garbage.
    public void LateStep()
    {
        // A shooter right above or below has no side.
        if (Hit.Direction == Vector3.Zero)
            _canvasGroup.Rotation = 0;
        else if (Hit.LookDirectionTransform.Exists())
            _canvasGroup.Rotation = Hit.LookDirectionTransform.Forward.Yaw - Hit.Direction.Yaw;

        var shrinking = Time.Now - _shownAt - _shrinkDelay;
        var fading = shrinking - _shrinkDuration;
        var size = Maths.Lerp(_fullHitSize, _shrinkedSize, _shrinkEase.At(Maths.Clamp01(shrinking / _shrinkDuration)));
        _gradientFill.SetFill(size);
        _solidFill.SetFill(size);
        _canvasGroup.Alpha = 1 - _fadeOutEase.At(Maths.Clamp01(fading / _fadeOutDuration));
        SceneObject.Active = fading < _fadeOutDuration;
        if (!SceneObject.Active)
            _onDone?.Invoke();
    }

    public void Show(HitToDisplay hit, Action? onDone = null)
    {
        Hit = hit;
        Hide(onDone);
        _solidFill.Color = _triangleImage.Colour = hit.Color;
        LateStep();
    }

    /// <summary>Starts the wait, the shrinking and the fading anew; an earlier callback is forgotten.</summary>
    public void Hide(Action? onDone = null) => (_shownAt, _onDone) = (Time.Now, onDone);

    /// <summary>Skips to the end.</summary>
    public void Kill() => _shownAt = float.NegativeInfinity;
}
