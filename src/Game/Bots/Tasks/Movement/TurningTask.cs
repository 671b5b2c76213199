/*
 * Lets a subclass turn the body by calling TurnTo on each update and returning its status.
 */
namespace Zarvel.Game.Bots;

/// <summary>A task that turns the bot, at once or for a set time.</summary>
public abstract class TurningTask : TreeAction
{
    readonly Shared<float> _duration = 0.5f;
    readonly Shared<float> _speed = 10;
    readonly Shared<bool> _instant = false;

    float _elapsedTime;

    protected PlayerCharacterContainer Body => field ??= SceneObject.Need<PlayerCharacterContainer>(In.Children);

    /// <summary>
    /// A subclass that overrides this must call it, or the time of the last run carries over.
    /// </summary>
    protected override void OnStart() => _elapsedTime = 0;

    protected TreeStatus TurnTo(Vector3 direction)
    {
        var rotation = Quaternion.LookRotation(direction);
        if (_instant.Value)
        {
            Body.Rotate(rotation);
            return TreeStatus.Success;
        }

        Body.SmoothRotate(rotation, _speed.Value);
        _elapsedTime += Time.Delta;
        // Time ends the turn, not the angle reached: with a duration of 0.5 and updates of 0.25,
        // the second call succeeds.
        return _elapsedTime >= _duration.Value ? TreeStatus.Success : TreeStatus.Running;
    }
}
