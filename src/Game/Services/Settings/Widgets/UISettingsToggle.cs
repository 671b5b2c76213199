/*
 * Lights one of two buttons by swapping their colours, and posts a changed event on a press but an
 * initialized event on binding.
 */
namespace Zarvel.Game.Services;

/// <summary>A setting on two buttons, on and off, of which the one that holds is lit.</summary>
public sealed class UISettingsToggle : UISettingsElement
{
    public required Button _onImage, _offImage;
    public required Label _ontext, _offtext;
    public required Colour _onTextColor, _offTextColor;

    /// <summary>
    /// Read from the buttons once, before any swap, so the scene must show them in their "on"
    /// state.
    /// </summary>
    Colour _onColor, _offColor;

    protected override void OnCreated()
    {
        base.OnCreated();
        (_onColor, _offColor) = (_onImage.Colour, _offImage.Colour);
        _onImage.Clicked += () => OnButton(true);
        _offImage.Clicked += () => OnButton(false);
    }

    public void OnButton(bool enabled) => SetToggle(enabled, broadcast: true);

    protected override void SetDefaultValue()
    {
        var enabled = SettingsManager.GetBoolSetting(SettingKey);
        SetToggle(enabled, broadcast: false);
        // UISettingsChangedDetection doesn't subscribe to this event. A changed event here would
        // store the value merely shown and, for a category, copy it over its weapons' own values.
        Post(new SettingToggleValueInitializedEvent(SettingKey, enabled));
    }

    void SetToggle(bool enabled, bool broadcast)
    {
        (_onImage.Colour, _offImage.Colour) = enabled ? (_onColor, _offColor) : (_offColor, _onColor);
        (_ontext.Colour, _offtext.Colour) = enabled ? (_onTextColor, _offTextColor) : (_offTextColor, _onTextColor);
        if (broadcast)
            Post(new SettingToggleValueChangedEvent(SettingKey, enabled));
    }
}
