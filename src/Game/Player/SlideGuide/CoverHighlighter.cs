namespace Zarvel.Game.Player;

/// <summary>Colours the face of a cover that a slide would lead to. It belongs on the cover or on a parent of it.</summary>
public abstract class CoverHighlighter : Component
{
    float _lastUpdateTime = -1;
    int _lastFaceUpdate;

    /// <summary>The move that a face is lit for.</summary>
    public enum HighlightType { None, Front, Left, Right }

    /// <summary>A face that one move has lit in this very frame is not cleared by another that leaves it.</summary>
    public void SetHighlightType(HighlightType type, int faceIndex, int leanDirection = 0)
    {
        if (type == HighlightType.None && faceIndex == _lastFaceUpdate && Maths.Approximately(Time.Now, _lastUpdateTime))
            return;

        (_lastUpdateTime, _lastFaceUpdate) = (Time.Now, faceIndex);
        ApplyHighlightType(type, faceIndex);
    }

    protected abstract void ApplyHighlightType(HighlightType type, int faceIndex);
}
