namespace Zarvel.Game.Menus;

/// <summary>Knows whether the player is using the menu, so that nothing opens by itself under his hand.</summary>
public sealed class MenuUse : Component, IFrameStep
{
    /// <summary>From the end of a way to a button until the click.</summary>
    const float SecondsToClick = 0.4f;

    [Inject] ActivityManager _activityManager = null!;
    [Inject] CanvasGroupMultiVisibility _mainUIVisibility = null!;
    Vector2 _pointer;
    double _lastMove = double.NegativeInfinity;

    /// <summary>He is about to click, or has opened something that he has not closed yet.</summary>
    public bool IsGoingOn => IsCovered || PointerMoves || Time.RealNow < _lastMove + SecondsToClick;

    bool IsCovered => _activityManager.HasActivity() || !_mainUIVisibility.IsShown;

    bool PointerMoves => Controls.PointerEnabled && (Cursor.Position != _pointer || Controls.Fingers.Count > 0);

    protected override void OnCreated() => _pointer = Cursor.Position;

    public void FrameStep()
    {
        if (PointerMoves && !IsCovered)
            _lastMove = Time.RealNow;
        _pointer = Cursor.Position;
    }
}
