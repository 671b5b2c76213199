/*
 * Shows a setting in its row's units while the store keeps a position from 0 to 1. Dragging and
 * typing both end in OnSliderValueChanged, which converts the value and posts it for
 * UISettingsChangedDetection to store.
 */
using System.Globalization;

namespace Zarvel.Game.Services;

/// <summary>A setting on a slider, with a field in which its number can also be typed.</summary>
public sealed class UISettingsSlider : UISettingsElement
{
    public required TextInput _input;

    Slider? _slider;

    string ValueText => _slider?.Value.ToString("0.00", CultureInfo.InvariantCulture) ?? "";

    protected override void OnCreated()
    {
        base.OnCreated();
        _slider = Get<Slider>(In.Children, inactive: true);
        if (_slider is null)
            Log.Error(SceneObject.Name + " is missing Slider in it's hierarchy", this);

        _slider?.Changed += OnSliderValueChanged;
        _input.Ended += OnEndEditInput;
    }

    /// <summary>
    /// With a row from 0 to 10, a slider value of 2.5 is posted as 0.25.
    /// </summary>
    public void OnSliderValueChanged(float value)
    {
        if (SliderSettings is not { } row)
        {
            Log.Error("No slider settings are set for: " + SceneObject.Name + ", make sure to call SetSettingKey first", this);
            return;
        }

        Post(new SettingSliderValueChangedEvent(SettingKey, Maths.InverseLerp(row.MinValue, row.MaxValue, value)));
        WriteLabel();
    }

    public void OnEndEditInput(string text)
    {
        // A field that was only looked at changes nothing; a report for all weapons would wipe their own values.
        if (_slider is null || text == ValueText)
            return;

        // Accepts a decimal comma as well as a point. NaN parses successfully and would pass
        // through Clamp, so it is refused here.
        if (float.TryParse(text.Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out var typed) && !float.IsNaN(typed))
        {
            _slider.Value = Math.Clamp(typed, _slider.Min, _slider.Max);
            OnSliderValueChanged(_slider.Value);
        }

        // Also replaces text that was refused or out of range with the slider's actual value.
        WriteLabel();
    }

    protected override void SetDefaultValue()
    {
        if (_slider is null)
            return;

        (_slider.Min, _slider.Max) = (SliderSettings!.MinValue, SliderSettings.MaxValue);
        // The range has to be set first, since the position is relative to it.
        _slider.Normalised = SettingsManager.GetFloatSettings(SettingKey);
        WriteLabel();
    }

    void WriteLabel() => _input.Value = ValueText;
}
