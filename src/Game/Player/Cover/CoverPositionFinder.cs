namespace Zarvel.Game.Player;

/// <summary>Answers the bots' questions about the faces of all covers in the arena.</summary>
public sealed class CoverPositionFinder
{
    /// <summary>A face shields when it looks away from the target within about 45 degrees.</summary>
    const float MinAlignment = 0.7f;

    readonly SpaceReservation _spaceReservation;
    readonly List<ICover> _covers = [];
    readonly List<CoverFace> _inRange = new(16);
    readonly List<Vector3> _candidates = new(16);

    public CoverPositionFinder(SpaceReservation spaceReservation)
    {
        _spaceReservation = spaceReservation;
        Init();
    }

    public void Init()
    {
        if (_covers.Count == 0)
            FindCovers();
    }

    /// <summary>The active faces whose centre is within the range, in a list that the next question overwrites.</summary>
    public List<CoverFace> CoverFacesInRange(Vector3 position, float range)
    {
        _inRange.Clear();
        foreach (var cover in _covers)
        {
            foreach (ref readonly var face in cover.Faces.AsSpan())
            {
                if (face.Active && Vector3.Distance(face.Center, position) <= range)
                    _inRange.Add(face);
            }
        }
        return _inRange;
    }

    /// <summary>The centre of the nearest active face within the range.</summary>
    public bool FindClosestCover(Vector3 position, float range, out Vector3 coverPosition)
    {
        coverPosition = Vector3.Zero;
        var nearest = float.PositiveInfinity;
        foreach (var face in CoverFacesInRange(position, range))
        {
            var distance = Vector3.Distance(face.Center, position);
            if (distance < nearest)
                (coverPosition, nearest) = (face.Center, distance);
        }

        return _inRange.Count > 0;
    }

    /// <summary>The centre of the first, or a random, active face within the range that shields from the target.</summary>
    public bool FindCoveringFromTarget(
        Vector3 position, float range, Vector3 targetPosition, bool notOccupiedOnly, bool random, out Vector3 coverPosition)
    {
        CollectShieldingFaces(position, range, targetPosition);
        if (random)
            ListUtils.Shuffle(_candidates);
        foreach (var centre in _candidates)
        {
            coverPosition = centre;
            if (!notOccupiedOnly || !_spaceReservation.IsOccupiedByPlayerOrPawn(centre, 0))
                return true;
        }

        coverPosition = Vector3.Zero;
        return false;
    }

    void FindCovers() => Scenes.FindAll(_covers, inactive: false);

    void CollectShieldingFaces(Vector3 position, float range, Vector3 targetPosition)
    {
        _candidates.Clear();
        foreach (var face in CoverFacesInRange(position, range))
        {
            if (Vector3.Dot(face.Normal, (face.Center - targetPosition).Normalized) > MinAlignment)
                _candidates.Add(face.Center);
        }
    }
}
