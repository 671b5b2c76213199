namespace Zarvel.Game.Bots;

/// <summary>
/// Writes where a grenade must land to roll on to a target. It fails when a wall would throw it back,
/// or when a team-mate is so near the target that the blast would catch him.
/// </summary>
public sealed class AimGrenade : TreeAction
{
    /// <summary>A grenade bounces and rolls the rest of the way.</summary>
    const float LandingShare = 0.78f;

    // The rising half of the flight, taken as a straight line from a ducked head.
    const float StartHeight = 0.8f;
    const float RisePerUnit = 0.5f;
    const float CheckedShare = 0.4f;

    readonly Shared<SceneObject?> _target = new();
    readonly Shared<Vector3> _outTarget = new();
    readonly Shared<float> _friendDistance = 0;

    [Inject] readonly TeamManager _teamManager = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    BotVisionSense Vision => field ??= SceneObject.Need<BotVisionSense>();

    protected override TreeStatus OnUpdate()
    {
        if (_target.Value is not { } target || IsFriendNear(target.Position))
            return TreeStatus.Failure;

        var way = (target.Position - SceneObject.Position) * LandingShare;
        var start = Self.Body.Head?.Position ?? SceneObject.Position + Vector3.Up * StartHeight;
        if (Vision.IsBlocked(start, start + (way + Vector3.Up * way.Length() * RisePerUnit) * CheckedShare))
            return TreeStatus.Failure;

        _outTarget.Value = SceneObject.Position + way;
        return TreeStatus.Success;
    }

    bool IsFriendNear(Vector3 point)
    {
        foreach (var player in _teamManager.Players.Values)
        {
            if (!player.IsEnemy(Self) && player.Vitals.IsAlive
                && Vector3.Distance(player.SceneObject.Position, point) < _friendDistance.Value)
                return true;
        }
        return false;
    }
}
