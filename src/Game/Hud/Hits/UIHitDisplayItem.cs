namespace Zarvel.Game.Hud;

/// <summary>A hit on the local player: whose forward is his view, and the level direction towards the shooter.</summary>
public readonly record struct HitToDisplay(Colour Color, SceneObject LookDirectionTransform, Vector3 Direction);

/// <summary>An arc around the crosshair that keeps pointing at the shooter while the player turns, then shrinks and fades.</summary>
public class UIHitDisplayItem : Component, ILateStep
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
    Tween? _hideSequence;

    public HitToDisplay Hit { get; private set; }

    public void LateStep()
    {
        if (Hit.LookDirectionTransform.Exists()) _canvasGroup.Rotation = Hit.LookDirectionTransform.Forward.Yaw - Hit.Direction.Yaw;
    }

    public void Show(HitToDisplay hit)
    {
        Hit = hit;
        SceneObject.Active = true;
        _canvasGroup.Alpha = 1;
        _gradientFill.SetFill(_fullHitSize);
        _solidFill.SetFill(_fullHitSize);
        _solidFill.Color = _triangleImage.Colour = hit.Color;
        LateStep();
        Hide();
    }

    public void Hide()
    {
        _hideSequence?.Kill();
        _hideSequence = Tween.Sequence(this)
            .Wait(_shrinkDelay)
            .Append(_gradientFill.DOFillAmount(_shrinkedSize, _shrinkDuration).With(_shrinkEase))
            .Join(_solidFill.DOFillAmount(_shrinkedSize, _shrinkDuration).With(_shrinkEase))
            .Append(_canvasGroup.FadeTo(0, _fadeOutDuration).With(_fadeOutEase))
            .OnDone(() => SceneObject.Active = false);
    }
}
