namespace Zarvel.Game.Combat;

/// <summary>Smears the picture while the local player's sprint perk runs.</summary>
public sealed class SprintMotionBlur : BusComponent, IFrameStep
{
    const float FadeSeconds = 1;

    [Inject] SprintPerkSettingsSO _sprintPerkSettings = null!;
    PlayerSprintPerkController? _sprintPerkController;
    bool _motionBlurActivated;

    MotionBlur MotionBlur => field ??= SceneObject.Need<MotionBlur>();

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitialized(LocalPlayerTeamControllerInitializedEvent e) =>
        _sprintPerkController = e.LocalPlayerTeamController.Get<PlayerSprintPerkController>();

    public void FrameStep()
    {
        if (_sprintPerkController is null || _sprintPerkController.IsUsingSprint == _motionBlurActivated)
            return;

        _motionBlurActivated = _sprintPerkController.IsUsingSprint;
        Tween.Kill(MotionBlur);
        if (_motionBlurActivated)
        {
            MotionBlur.Enabled = true;
            MotionBlur.DOMotionBlurIntensity(_sprintPerkSettings.MotionBlurIntensity, FadeSeconds);
        }
        else
        {
            MotionBlur.DOMotionBlurIntensity(0, FadeSeconds).OnDone(() => MotionBlur.Enabled = false);
        }
    }
}
