namespace Zarvel.Game.Player;

/// <summary>A slide or roll that a fighter could make. One whose destination is the zero vector is no move.</summary>
public readonly record struct CoverMoveData(
    Vector3 Destination, CoverMoveType MoveType, CoverHighlighter? Highlighter = null, CoverPointPosition CoverPointPosition = default)
{
    public bool IsNull() => Destination.Same(Vector3.Zero);

    /// <summary>The same move without a destination.</summary>
    public CoverMoveData MakeNull() => this with { Destination = Vector3.Zero };

    public bool IsTheSamePoint(Vector3 position) => Vector3.Distance(Destination, position) <= 0.1f;
}
