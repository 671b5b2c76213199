namespace Zarvel.Game.Menus;

/// <summary>Puts its card beside the widget that it speaks of, on the side of the screen's middle.</summary>
public sealed class UITutorialHintPlacer : Component, ILateStep
{
    const float Gap = 28;

    /// <summary>Below its widget the card must also clear the finger.</summary>
    const float GapBelow = 96;

    public required string _targetIdentifier;

    [Inject] UITutorialFingerController _finger = null!;
    Widget? _target;

    Widget Card => field ??= SceneObject.Need<Widget>();

    protected override void OnEnabled() =>
        _target = TutorialObjectIdentifier.All(_targetIdentifier).FirstOrDefault()?.RectTransform;

    // The screen that the card belongs to may go in the middle of a tutorial, and the finger is not part of it.
    protected override void OnDisabled() => _finger.Hide(instant: false);

    public void LateStep()
    {
        if (!_target.Exists())
            return;

        var (target, gap) = (_target.ScreenRect, Gap * Card.ScaleFactor);
        var half = Card.Extent * Card.ScaleFactor / 2;
        var place = target.Centre;
        var across = target.Centre.X / Screen.Width;
        if (across < 1 / 3f)
            place.X = target.Max.X + gap + half.X;
        else if (across > 2 / 3f)
            place.X = target.Min.X - gap - half.X;
        else if (target.Centre.Y < Screen.Height / 2)
            place.Y = target.Max.Y + gap + half.Y;
        else
            place.Y = target.Min.Y - GapBelow * Card.ScaleFactor - half.Y;

        var margin = half + new Vector2(gap);
        Card.PlaceAt(Vector2.Round(Vector2.Clamp(place, margin, Screen.Size - margin)));
    }
}
