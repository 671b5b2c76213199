namespace Zarvel.Game.Bots;

/// <summary>
/// Writes where a grenade must land to go off beside a target. It fails when something is in the way of the flight,
/// or when a team-mate is so near the target that the blast would catch him.
/// </summary>
public sealed class AimGrenade : TreeAction
{
    /// <summary>More than a grenade measures, since the hand still moves while the bot turns.</summary>
    const float Clearance = 0.25f;

    const float StepSeconds = 0.12f;
    const float RollingHeight = 0.4f;

    /// <summary>Shares of the distance: short, so that it rolls up to him, or else right onto him, which gets behind his cover.</summary>
    static readonly float[] Landings = [0.82f, 0.97f];

    readonly Shared<SceneObject?> _target = new();
    readonly Shared<Vector3> _outTarget = new();
    readonly Shared<float> _friendDistance = 0;
    [TreeValue] readonly ThrowType _throwType = ThrowType.High;
    readonly Shared<LayerMask> _obstacles = new();

    [Inject] readonly TeamManager _teamManager = null!;
    [Inject] readonly ThrowerSettings _throwerSettings = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override TreeStatus OnUpdate()
    {
        if (_target.Value is not { } target || Self.Body.Head is not { } head || IsFriendNear(target.Position))
            return TreeStatus.Failure;

        foreach (var share in Landings)
        {
            var landing = Vector3.Lerp(SceneObject.Position, target.Position, share);
            if (RollsOn(landing, target.Position) && FliesFree(head.Position, landing))
            {
                _outTarget.Value = landing;
                return TreeStatus.Success;
            }
        }
        return TreeStatus.Failure;
    }

    bool RollsOn(Vector3 landing, Vector3 goal) =>
        !Physics.Line(landing + Vector3.Up * RollingHeight, goal + Vector3.Up * RollingHeight, _obstacles.Value, triggers: false).Found;

    bool FliesFree(Vector3 start, Vector3 landing)
    {
        var flight = ThrowGrenadeAtTarget.Flight(_throwerSettings, _throwType, start, landing, (landing - start).Flat.Normalized);
        for (float time = 0; flight.Get(time).Y > landing.Y + RollingHeight; time += StepSeconds)
        {
            var (from, to) = (flight.Get(time), flight.Get(time + StepSeconds));
            if (Physics.Cast(from, to - from, Vector3.Distance(from, to), _obstacles.Value, Clearance, triggers: false).Found)
                return false;
        }
        return true;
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
