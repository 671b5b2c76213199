/*
 * Sets a widget's width as a share, from 0 to 1, of a full size kept in _startSizeDelta.
 */
namespace Zarvel.Game.Core;

/// <summary>A bar that shows its progress by its width.</summary>
public sealed class UIDeltaSizeProgressBar : Component
{
    const float AnimationSeconds = 0.25f;

    public required Widget _progressRectTransform;
    Vector2? _startSizeDelta;

    /// <summary>
    /// Measured on first use, so a call that comes before OnCreated still reads the size before
    /// changing it.
    /// </summary>
    Vector2 FullSize => _startSizeDelta ??= _progressRectTransform.Size;

    /// <summary>Takes the bar's present size as its full one.</summary>
    public void RecalculateSizeDelta() => _startSizeDelta = _progressRectTransform.Size;

    public void SetSizePercentage(float percentage) => _progressRectTransform.Size = FullSize with { X = Width(percentage) };

    public void SetSizePercentageAnimated(float percentage) => SetSizeAnimated(Width(percentage));

    /// <summary>
    /// Takes a width, not a share, and does not clamp it.
    /// </summary>
    public void SetSizeAnimated(float targetSizeDelta)
    {
        // Otherwise an earlier resize would pull towards its own target.
        Tween.Kill(_progressRectTransform);
        _progressRectTransform.ResizeTo(FullSize with { X = targetSizeDelta }, AnimationSeconds);
    }

    protected override void OnCreated() => _startSizeDelta = FullSize;

    float Width(float percentage) => Maths.Clamp01(percentage) * FullSize.X;
}
