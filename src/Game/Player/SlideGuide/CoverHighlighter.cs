namespace Zarvel.Game.Player;

/// <summary>Colours the face of a cover that a slide would lead to. It belongs on the cover or on a parent of it.</summary>
public abstract class CoverHighlighter : Component
{
    int _lastUpdateFrame = -1;
    int _lastFaceUpdate;

    /// <summary>The move that a face is lit for.</summary>
    public enum HighlightType { None, Front, Left, Right }

    /// <summary>A face that one move has lit in this very frame is not cleared by another that leaves it.</summary>
    public void SetHighlightType(HighlightType type, int faceIndex, int leanDirection = 0)
    {
        if (type == HighlightType.None && faceIndex == _lastFaceUpdate && Time.Frame == _lastUpdateFrame)
            return;

        (_lastUpdateFrame, _lastFaceUpdate) = (Time.Frame, faceIndex);
        ApplyHighlightType(type, faceIndex);
    }

    protected abstract void ApplyHighlightType(HighlightType type, int faceIndex);
}
