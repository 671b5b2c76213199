namespace Zarvel.Game.Hud;

/// <summary>Something on the replay's map that glides after the places which its snapshots give.</summary>
public abstract class ReplayMarker : Component, IFrameStep
{
    /// <summary>Per second, of the way that is left.</summary>
    const float FollowSpeed = 3;

    protected Vector2 _targetLocalRectPosition;
    protected bool _isMoving, _isTeleporting;

    /// <summary>Its next place is taken at once.</summary>
    public bool FreshPosition { get; private set; } = true;

    protected Widget Rect => field ??= SceneObject.Need<Widget>();

    public void FrameStep()
    {
        if (_isMoving && !_isTeleporting)
            Rect.Position = Vector2.Lerp(Rect.Position, _targetLocalRectPosition, Maths.Clamp01(FollowSpeed * Time.Delta));
    }

    public void MoveTo(Vector2 localRectPosition)
    {
        if (FreshPosition)
            Rect.Position = localRectPosition;
        (_targetLocalRectPosition, FreshPosition, _isMoving) = (localRectPosition, false, true);
    }

    public virtual void ResetState()
    {
        Tween.Kill(Rect);
        (_isMoving, _isTeleporting, FreshPosition, Rect.Scale) = (false, false, true, Vector2.One);
    }
}
