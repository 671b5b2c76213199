namespace Zarvel.Game.Progression;

/// <summary>One value of a gun, as a number and a bar.</summary>
public sealed class UIWeaponDetailsStatsItem : Component
{
    public required bool _showUpgradeValue;
    public required Widget _upgradeValueContainer;

    /// <summary>The value of a full bar.</summary>
    public required int _maxValue;

    public required UIDeltaSizeProgressBar _progressBar;
    public required Label _valueText;
    public required Label _upgradeValueText;

    public void SetValue(int value, int upgrade) => SetValue(value, $"{value}", upgrade);

    public void SetValue(int value, string text, int upgrade)
    {
        _progressBar.SetSizePercentageAnimated((float)value / _maxValue);
        _valueText.Text = text;
        _upgradeValueContainer.Active = _showUpgradeValue && upgrade > 0;
        _upgradeValueText.Set(upgrade);
    }
}
