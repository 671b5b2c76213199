namespace Zarvel.Game.Menus;

/// <summary>The finger with which tutorials point at a widget, over all screens. It does not follow a widget that moves.</summary>
public sealed class UITutorialFingerController : Component
{
    public required UITutorialFinger _thumb;
    public required UITutorialFinger _thumbRightTop;

    UITutorialFinger? _currentThumb;

    public enum FingerKind { Default, RightTop }

    /// <summary>Its middle, since a widget's own position is the corner that it is placed by.</summary>
    public static Vector2 FindScreenPosition(Widget target) => target.ScreenRect.Centre;

    public UITutorialFinger GetFinger(FingerKind fingerKind) => fingerKind == FingerKind.RightTop ? _thumbRightTop : _thumb;

    public void Show(Widget target, FingerKind fingerKind, Vector2 offset)
    {
        Hide(instant: false);
        _currentThumb = GetFinger(fingerKind);
        _currentThumb.SetPosition(FindScreenPosition(target) + offset);
        _currentThumb.Show();
    }

    public void Hide(bool instant)
    {
        _currentThumb?.Hide(instant);
        _currentThumb = null;
    }
}

/// <summary>Takes away a finger that the scene before has left.</summary>
public sealed class HideTutorialFingerOnStart : Component
{
    [Inject] UITutorialFingerController _tutorialFingerController = null!;

    protected override void OnStarted()
    {
        if (_tutorialFingerController.Exists())
            _tutorialFingerController.Hide(instant: true);
    }
}
