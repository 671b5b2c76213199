namespace Zarvel.Game.Combat;

/// <summary>Smears the picture during the local player's chained slides, more with every link.</summary>
public sealed class SlidesMotionBlur : BusComponent
{
    [Inject] SlidesSettingsSO _slidesSettings = null!;
    bool _comboPerkEquipped;

    MotionBlur MotionBlur => field ??= SceneObject.Need<MotionBlur>();

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        _comboPerkEquipped = (e.EquippedPerks & Perk.Combo) != 0;
        if (!_comboPerkEquipped)
            MotionBlur.Enabled = false;
    }

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e)
    {
        if (!Blurs(e.SceneObjectId))
            return;

        MotionBlur.Enabled = e is { SlideId: > 1 } or { SlideId: 1, ComboActivated: true };
        if (MotionBlur.Enabled)
            MotionBlur.Intensity = _slidesSettings.MotionBlurAmountPerComboStep * e.SlideId;
    }

    [Subscribe]
    public void OnSlideStopped(SlideStoppedEvent e)
    {
        if (Blurs(e.SceneObjectId))
            MotionBlur.Enabled = false;
    }

    bool Blurs(int slider) => _comboPerkEquipped && slider == LocalPlayerTeamController.LocalPlayerSceneObjectId;
}
