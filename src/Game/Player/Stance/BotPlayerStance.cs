namespace Zarvel.Game.Player;

/// <summary>The stance of a bot, whose skill decides how well it uses low covers.</summary>
public sealed class BotPlayerStance : PlayerStance
{
    const float TurnSpeed = 10;

    [Inject] BotParameters? _botParameters = null;

    protected override bool SteeredByServer => true;

    PlayerLeanOutController LeanOut => field ??= SceneObject.Need<PlayerLeanOutController>();

    protected override void OnObstacleDataUpdated()
    {
        // Once it leans out, its last steps must not turn it to the other corner, or it would fire at its cover.
        if (MovementController.Moving && LeanOut.DragLeanOut == 0)
            SetCoverMovementShoulder();
    }

    protected override void RotateCharacterModel() => CharacterContainer.SmoothRotate(CameraContainer.Rotation, TurnSpeed);

    protected override bool CrouchEnabled() => _botParameters?.SkillPreset?.CrouchEnabled ?? true;

    protected override bool CanCrouchCover() => _botParameters?.SkillPreset switch
    {
        null => true,
        { StandWhenSprinting: true } => !MovementController.Sprinting,
        _ => base.CanCrouchCover(),
    };
}
