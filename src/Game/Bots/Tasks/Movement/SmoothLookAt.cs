/*
 * Fixes a heading and a speed when it starts, then turns the body a little on each update until
 * the heading is met.
 */
namespace Zarvel.Game.Bots;

/// <summary>Turns the bot to where an object, or a point, was when the task began.</summary>
public sealed class SmoothLookAt : TreeAction
{
    const float ToleranceDegrees = 0.01f;

    readonly Shared<SceneObject?> _target = new();
    readonly Shared<Vector3> _targetPosition = new();
    [TreeValue] readonly RangedFloat _randomSpeed = new(10, 30);
    [TreeValue] readonly RangedFloat _randomYAxisAngleOffset = new(0, 0);

    float _speed;
    float _targetYaw;

    PlayerCharacterContainer Body => field ??= SceneObject.Need<PlayerCharacterContainer>(In.Children);

    protected override void OnStart()
    {
        _speed = _randomSpeed.Draw();
        // The object goes before the point. The angle is taken once, so later moves of bot or
        // target do not change it.
        _targetYaw = ((_target.Value?.Position ?? _targetPosition.Value) - SceneObject.Position).Yaw + _randomYAxisAngleOffset.Draw();
    }

    protected override TreeStatus OnUpdate()
    {
        Body.SmoothRotate(Quaternion.Euler(0, _targetYaw, 0), _speed);
        // There is no time limit here: the task runs until the yaw is within a hundredth of a
        // degree.
        return Math.Abs(Maths.DeltaAngle(Body.SceneObject.Forward.Yaw, _targetYaw)) < ToleranceDegrees
            ? TreeStatus.Success
            : TreeStatus.Running;
    }
}
