namespace Zarvel.Game.Input;

/// <summary>A ring that fills from the side towards which a drag leans the fighter.</summary>
public sealed class UIDragProgress : Component
{
    const float SmallestFill = 0.01f;

    public required UICenteredCircleFillImage _circleFillImage;
    public required Gradient _progressGradient;
    public Curve _progressCurve = Curve.Linear;

    /// <summary>The fill that shows the side before the drag has begun.</summary>
    public float minValueShowingDirection = 0.2f;

    protected override void OnCreated() => Clear();

    public void Clear() => SetProgress(0, FillOrigin.Top, addMinValueShowingDirection: false);

    public void SetProgress(float progress, FillOrigin origin, bool addMinValueShowingDirection)
    {
        var fill = Maths.Lerp(addMinValueShowingDirection ? minValueShowingDirection : 0, 1, _progressCurve.Evaluate(progress));
        _circleFillImage.SceneObject.Active = fill > SmallestFill;
        if (fill <= SmallestFill)
            return;

        _circleFillImage.Origin360 = origin;
        _circleFillImage.Color = _progressGradient.Evaluate(fill);
        _circleFillImage.SetFill(fill);
    }
}
