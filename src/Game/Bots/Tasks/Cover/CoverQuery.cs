namespace Zarvel.Game.Bots;

/// <summary>A task that looks for a cover around the bot or a point, and writes where to stand; it fails when there is none.</summary>
public abstract class CoverQuery : TreeAction
{
    readonly Shared<Vector3> _outCoverPosition = new();
    readonly Shared<Vector3> _areaPosition = new();
    readonly Shared<bool> _useSelfPosition = new();
    readonly Shared<float> _range = 5;

    [Inject] readonly SpaceReservation _spaceReservation = null!;

    protected SpaceReservation Reservations => _spaceReservation;

    protected CoverPositionFinder Finder => _spaceReservation.Covers;

    protected abstract bool Find(Vector3 centre, float range, out Vector3 position);

    protected sealed override TreeStatus OnUpdate()
    {
        if (!Find(_useSelfPosition.Value ? SceneObject.Position : _areaPosition.Value, _range.Value, out var position))
            return TreeStatus.Failure;

        _outCoverPosition.Value = position;
        return TreeStatus.Success;
    }
}

/// <summary>The nearest cover, whichever way it faces.</summary>
public sealed class LookForClosestCoverPosition : CoverQuery
{
    protected override bool Find(Vector3 centre, float range, out Vector3 position) => Finder.FindClosestCover(centre, range, out position);
}

/// <summary>A cover that shields from a target.</summary>
public sealed class LookForCoverPositionAgainstTarget : CoverQuery
{
    readonly Shared<SceneObject?> _targetSceneObject = new();
    readonly Shared<bool> _notOccupiedOnly = new();
    readonly Shared<bool> _random = new();

    protected override bool Find(Vector3 centre, float range, out Vector3 position)
    {
        position = default;
        return _targetSceneObject.Value is { } target
            && Finder.FindCoveringFromTarget(centre, range, target.Position, _notOccupiedOnly.Value, _random.Value, out position);
    }
}
