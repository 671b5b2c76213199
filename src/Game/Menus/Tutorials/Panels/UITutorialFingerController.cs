namespace Zarvel.Game.Menus;

/// <summary>The finger with which tutorials point at a widget, over all screens. It does not follow a widget that moves.</summary>
public sealed class UITutorialFingerController : Component
{
    const float Inset = 1;

    public required UITutorialFinger _thumb;
    public required UITutorialFinger _thumbRightTop;

    UITutorialFinger? _currentThumb;

    public enum FingerKind { Default, RightTop }

    /// <summary>Just inside the edge that looks to the screen's middle, or the lower one, so that the hand hides none of its words.</summary>
    public static Vector2 FindScreenPosition(Widget target)
    {
        var (area, inset) = (target.ScreenRect, Inset * target.ScaleFactor);
        return (area.Centre.X / Screen.Width) switch
        {
            < 1 / 3f => new(area.Max.X - inset, area.Centre.Y),
            > 2 / 3f => new(area.Min.X + inset, area.Centre.Y),
            _ => new(area.Centre.X, area.Min.Y + inset),
        };
    }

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
