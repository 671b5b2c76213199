namespace Zarvel.Game.Bots;

/// <summary>Aims at a target, fires one burst, and reloads if it must.</summary>
/// <remarks>
/// The burst runs on the shooting controller and finishes even when this task is aborted, since only its end lowers the weapon.
/// </remarks>
public sealed class ShootAtTarget : TreeAction
{
    readonly Shared<SceneObject?> _targetObject = new();

    bool _running;

    BotPlayerShootingController Shooting => field ??= SceneObject.Need<BotPlayerShootingController>();

    protected override void OnStart() => _running = false;

    protected override TreeStatus OnUpdate()
    {
        if (_targetObject.Value is not { } target)
            return TreeStatus.Failure;
        if (Shooting.Engaged)
            return TreeStatus.Running;
        if (_running)
            return TreeStatus.Success;

        _running = true;
        Shooting.Engage(target);
        return TreeStatus.Running;
    }
}
