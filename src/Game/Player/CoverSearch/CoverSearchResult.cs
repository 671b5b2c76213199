namespace Zarvel.Game.Player;

/// <summary>A place at a cover: first where a ray met it, after rating where the fighter would stand.</summary>
public readonly record struct CoverSearchResult(
    CoverPointPosition CoverPointPosition, Vector3 Position, CoverHighlighter? CoverHighlighter);
