/*
 * Marks reserved spots with trigger colliders, so that a single physics overlap can find
 * reservations and standing players alike. Occupy takes a pawn from the pool, ties it to the
 * owner's id and activates it, and ClearOccupation undoes this and puts it back. A pawn is either
 * in use or in the pool, and an owner holds at most one.
 */
namespace Zarvel.Game.Bots;

/// <summary>Keeps two bots from picking the same spot, or one on which somebody stands.</summary>
public sealed class SpaceReservation : Component
{
    const float PawnSize = 0.5f;

    /// <summary>
    /// Has to include PawnLayer, or the overlap would miss the reservations.
    /// </summary>
    public required LayerMask ScanLayerMask { private get; init; }
    public required int PawnLayer { private get; init; }
    public float ScanRadius { private get; init; } = 0.2f;

    /// <summary>
    /// Shared by all queries: only the first count entries belong to the current one, the rest may
    /// be left over from earlier.
    /// </summary>
    readonly Collider[] _colliderBuffer = new Collider[20];
    readonly Dictionary<int, SpaceReservationPawn> _usedPawns = [];
    readonly Stack<SpaceReservationPawn> _pawnPool = [];

    /// <summary>One for all bots of the match.</summary>
    public CoverPositionFinder Covers => field ??= new CoverPositionFinder(this);

    /// <summary>Reserves the position and releases the one that the owner held before.</summary>
    public void Occupy(Vector3 position, int ownerSceneObjectId)
    {
        // Without this, the new pawn would replace the old one in the dictionary, and the old one
        // would stay active with nothing left to release it.
        ClearOccupation(ownerSceneObjectId);
        if (_pawnPool.Count == 0)
            ExpandPool(1);

        var pawn = _usedPawns[ownerSceneObjectId] = _pawnPool.Pop();
        pawn.OwnerSceneObjectId = ownerSceneObjectId;
        pawn.SceneObject.Position = position;
        pawn.SceneObject.Active = true;
    }

    public void ClearOccupation(int ownerSceneObjectId)
    {
        if (!_usedPawns.Remove(ownerSceneObjectId, out var pawn))
            return;

        pawn.OwnerSceneObjectId = 0;
        pawn.SceneObject.Active = false;
        _pawnPool.Push(pawn);
    }

    /// <summary>Whether anybody but the excluded one stands there or has reserved it. The id 0 excludes nobody.</summary>
    public bool IsOccupiedByPlayerOrPawn(Vector3 position, int excludedOwnerSceneObjectId)
    {
        var count = Physics.Overlap(position, ScanRadius, ScanLayerMask, _colliderBuffer);
        foreach (var collider in _colliderBuffer.AsSpan(0, count))
        {
            if (BelongsTo(collider.SceneObject, excludedOwnerSceneObjectId))
                return true;
        }
        return false;
    }

    void ExpandPool(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Created inactive, so that it marks no spot until Occupy has placed it.
            var pawn = new SceneObject("SpaceReservationPawn") { Layer = PawnLayer, LocalScale = new Vector3(PawnSize), Active = false };
            pawn.Add(new Collider { Half = new Vector3(0.5f), Trigger = true });
            _pawnPool.Push(pawn.Add(new SpaceReservationPawn()));
            pawn.Parent = SceneObject;
        }
    }

    /// <summary>
    /// A pawn is judged by its owner, anything else by its root, which must carry a
    /// PlayerTeamController, so plain scenery does not count. With 7 excluded, a pawn of 7 is
    /// passed over and a pawn of 9 counts.
    /// </summary>
    static bool BelongsTo(SceneObject touched, int excludedOwnerSceneObjectId) => touched.Get<SpaceReservationPawn>() is { } pawn
        ? pawn.OwnerSceneObjectId != excludedOwnerSceneObjectId
        : touched.Root.Id != excludedOwnerSceneObjectId && touched.Root.Get<PlayerTeamController>() is not null;
}
