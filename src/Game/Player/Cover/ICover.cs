namespace Zarvel.Game.Player;

/// <summary>An obstacle that fighters can hide behind.</summary>
public interface ICover
{
    Vector3 Position { get; }

    /// <summary>The faces as they were last computed.</summary>
    CoverFace[] Faces { get; }

    float Height { get; }

    /// <summary>The point of a face that belongs to a physics hit; the caller checks whether that face is active.</summary>
    bool FindCoverByHit(Vector3 hitPosition, Vector3 hitNormal, out CoverPointPosition coverPointPosition);

    CoverHighlighter? GetHighlighter();
}
