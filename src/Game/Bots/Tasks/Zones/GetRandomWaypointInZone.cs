/*
 * Takes the zone component from the given object and asks ZoneLine for one of its waypoints.
 */
namespace Zarvel.Game.Bots;

/// <summary>Writes a random waypoint of a zone; fails when it has none to offer.</summary>
public sealed class GetRandomWaypointInZone : TreeAction
{
    readonly Shared<SceneObject?> _inZone = new();
    readonly Shared<Vector3> _outPosition = new();
    readonly Shared<bool> _notOccupiedOnly = new();

    ZoneLine Line => field ??= new ZoneLine(SceneObject);

    protected override TreeStatus OnUpdate()
    {
        // Covers both an empty value and an object without the component; only this failure is
        // logged.
        if (_inZone.Value?.Get<YardZone>() is not { } zone)
        {
            Log.Error($"No YardZone component in '{_inZone.Value}' found", SceneObject);
            return TreeStatus.Failure;
        }

        // Also empty when the scene holds no waypoints object; the output then keeps its former
        // value.
        if (Line.WaypointIn(zone, _notOccupiedOnly.Value) is not { } position)
            return TreeStatus.Failure;

        _outPosition.Value = position;
        return TreeStatus.Success;
    }
}
