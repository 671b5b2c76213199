/*
 * Paints one tile from a signed progress and plays two pop animations on it. The sign picks the
 * colour, the magnitude the fill, and the last progress is kept so that new colours can be applied
 * at once. Both animations pass through ShowAtRest, which kills whatever tween is under way and
 * restores the remembered size, so that a pop cut short cannot leave the tile enlarged or shrunk.
 */
namespace Zarvel.Game.Hud;

/// <summary>The tile of one zone or pillar, filled in the colour of the side that holds or takes it.</summary>
public sealed class UiPillartItem : Component
{
    public Label? _pillarName;
    public required Panel _progressImage, _outlineImage, _backgroundImage;

    /// <summary>For a positive and for a negative progress.</summary>
    public required Colour _team1ProgressColor, _team2ProgressColor;

    public required TilePops _pops;
    float _progress;
    Vector2? _restingSize;
    Tween? _popOn, _popOff;

    public string PillarID { get; private set; } = "";

    public Vector2 Size => Rect.Size;

    Widget Rect => field ??= SceneObject.Need<Widget>();

    Vector2 RestingSize => SetRectTransformReference();

    /// <summary>Remembers, once, the size to which every animation returns.</summary>
    public Vector2 SetRectTransformReference() => _restingSize ??= Size;

    public void SetBackgrundColor(Colour color) => _backgroundImage.Colour = color;

    public void SetName(string name)
    {
        // The ID is taken even without a label, whereas the scene object is renamed only together
        // with one.
        PillarID = name;
        if (_pillarName is not null)
            _pillarName.Text = SceneObject.Name = name;
    }

    public void SetProgress(float progress)
    {
        // Progress -0.4 gives the second team's colour at a fill of 0.4; zero also picks that
        // colour, but fills nothing.
        _progress = progress;
        (_progressImage.Colour, _progressImage.Fill) = (progress > 0 ? _team1ProgressColor : _team2ProgressColor, Math.Abs(progress));
    }

    public void SetColours(Colour team1, Colour team2)
    {
        (_team1ProgressColor, _team2ProgressColor) = (team1, team2);
        SetProgress(_progress);
    }

    public void ToggleNode(bool toggle)
    {
        _backgroundImage.Enabled = _outlineImage.Enabled = toggle;
        StopAnimation();
    }

    public void StopAnimation()
    {
        _popOn?.Kill();
        _popOff?.Kill();
        (Rect.Size, Rect.Scale) = (RestingSize, Vector2.One);
    }

    public void AnimateOn()
    {
        ShowAtRest();
        // The tween is built on the first call and replayed later, so the target size and timing
        // read then stay in force.
        _popOn = _popOn?.Replay() ?? Pop(Rect.ResizeTo(RestingSize * _pops.Scale, _pops.AnimationTime), _pops.Ease);
    }

    public void AnimateOFF()
    {
        ShowAtRest();
        _popOff = _popOff?.Replay() ?? Pop(Rect.ScaleTo(_pops.ScaleOff, _pops.AnimationTimeOff), _pops.EaseOff);
    }

    /// <summary>
    /// The second loop runs backwards, which returns the tile to where it started.
    /// </summary>
    static Tween Pop(Tween wayOut, Ease ease) => wayOut.With(ease).Loops(2, LoopType.BackAndForth);

    void ShowAtRest()
    {
        SceneObject.Active = true;
        StopAnimation();
    }
}
