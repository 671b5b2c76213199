namespace Zarvel.Game.Menus;

/// <summary>Puts its card beside the widget that it speaks of, on the side of the screen's middle, or over another one.</summary>
public sealed class UITutorialHintPlacer : Component, ILateStep
{
    const float Gap = 28;

    /// <summary>Beside and below its widget the card must also clear the finger.</summary>
    const float GapForFinger = 88;

    public required string _targetIdentifier;

    /// <summary>What can be spared meanwhile, where beside its target the card would hide more.</summary>
    public string? _coveredIdentifier;

    [Inject] UITutorialFingerController _finger = null!;
    Widget? _target;
    Widget? _covered;

    Widget Card => field ??= SceneObject.Need<Widget>();

    protected override void OnEnabled()
    {
        _target = TutorialObjectIdentifier.First(_targetIdentifier)?.RectTransform;
        _covered = _coveredIdentifier is { } covered ? TutorialObjectIdentifier.First(covered)?.RectTransform : null;
        ShowCovered(false);
        if (_covered.Exists())
            Card.Size = Card.Size with { X = Math.Max(Card.Size.X, _covered.Extent.X) };
    }

    // The screen that the card belongs to may go in the middle of a tutorial, and the finger is not part of it.
    protected override void OnDisabled()
    {
        _finger.Hide(instant: false);
        ShowCovered(true);
    }

    public void LateStep()
    {
        if (!_target.Exists())
            return;

        var gap = Gap * Card.ScaleFactor;
        var half = Card.Extent * Card.ScaleFactor / 2;
        var place = _covered.Exists() ? _covered.ScreenRect.Centre : Beside(_target.ScreenRect, half, gap, GapForFinger * Card.ScaleFactor);
        var margin = half + new Vector2(gap);
        Card.PlaceAt(Vector2.Round(Vector2.Clamp(place, margin, Screen.Size - margin)));
    }

    /// <summary>The card may be smaller, and half a sentence beside it would only confuse.</summary>
    void ShowCovered(bool shown)
    {
        if (_covered.Exists())
            _covered.Alpha = shown ? 1 : 0;
    }

    static Vector2 Beside(Area target, Vector2 half, float gap, float gapForFinger)
    {
        var place = target.Centre;
        var across = target.Centre.X / Screen.Width;
        if (across < 1 / 3f)
            place.X = target.Max.X + gapForFinger + half.X;
        else if (across > 2 / 3f)
            place.X = target.Min.X - gapForFinger - half.X;
        else if (target.Centre.Y < Screen.Height / 2)
            place.Y = target.Max.Y + gap + half.Y;
        else
            place.Y = target.Min.Y - gapForFinger - half.Y;
        return place;
    }
}
