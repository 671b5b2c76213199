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

    public void SetValue(int value, int upgrade) => SetValue(value, $"{value}", upgrade > 0 ? $"{upgrade}" : "");

    /// <param name="upgrade">Empty where the next level adds nothing.</param>
    public void SetValue(int value, string text, string upgrade)
    {
        _progressBar.SetSizePercentageAnimated((float)value / _maxValue);
        _valueText.Text = text;
        _upgradeValueContainer.Active = _showUpgradeValue && upgrade != "";
        _upgradeValueText.Text = upgrade;
    }
}
