namespace Zarvel.Game.Bots;

/// <summary>A task that moves the bot. However it ends, the bot is not left walking.</summary>
public abstract class WalkingTask : TreeAction
{
    protected const float RotationSpeed = 10;

    protected BotPlayerPathFollower PathFollower => field ??= SceneObject.Need<BotPlayerPathFollower>();

    protected BotSkillPreset Skill => Parameters.SkillPreset;

    BotParameters Parameters => field ??= SceneObject.Need<BotParameters>();

    PlayerMovementController Movement => field ??= SceneObject.Need<PlayerMovementController>();

    protected override void OnEnd() => Stop();

    protected virtual void Stop() => PathFollower.StopMovement();

    /// <summary>A sprint, as far as the bot's skill, its aiming or a fight allow one.</summary>
    protected virtual float GetMovementSpeed()
    {
        Movement.SetMaxMoveSpeed(true);
        return Movement.MaxMoveSpeed;
    }

    protected float FlatDistanceTo(Vector3 point) => (point - SceneObject.Position).Flat.Length();
}
