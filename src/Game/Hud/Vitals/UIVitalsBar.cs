namespace Zarvel.Game.Hud;

/// <summary>A bar of health or armour that shows its value by its width.</summary>
public sealed class UIVitalsBar : Component
{
    public required Widget _maskRectTransform;
    Vector2 _startSizeDelta;

    public void SetSizePercentage(float percentage)
    {
        if (_startSizeDelta == default)
            _startSizeDelta = _maskRectTransform.Size;
        _maskRectTransform.Size = _startSizeDelta with { X = _startSizeDelta.X * Math.Max(percentage, 0) };
    }
}
