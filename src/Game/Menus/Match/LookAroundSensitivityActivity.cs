namespace Zarvel.Game.Menus;

/// <summary>Shows the mouse's speed on a slider; a change holds at once and is saved when the screen closes.</summary>
public sealed class LookAroundSensitivityActivity : Component
{
    const float ShownMaximum = 10;

    public required Slider _slider;
    public required Label _valueText;
    public required Button _doneButton;

    [Inject] Activity _activity = null!;

    static string Key => SettingsManager.GetCachedSettingKey(Setting.LookAroundSensitivity);

    protected override void OnCreated()
    {
        _slider.Normalised = SettingsManager.GetFloatSettings(Key);
        _slider.Changed += OnSliderChanged;
        _doneButton.Clicked += _activity.Finish;
        ShowValue();
    }

    protected override void OnDestroyed() => SettingsManager.Save();

    void OnSliderChanged(float value)
    {
        SettingsManager.SetValue(Key, _slider.Normalised, saveToFile: false);
        ShowValue();
    }

    void ShowValue() => _valueText.Text = $"{_slider.Normalised * ShownMaximum:0.0}";
}
