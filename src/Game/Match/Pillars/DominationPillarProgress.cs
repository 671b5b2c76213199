namespace Zarvel.Game.Match;

/// <summary>The bar at a pillar, which shows when somebody steps into this object's own trigger.</summary>
public sealed class DominationPillarProgress : Component, ITriggerEnter, ITriggerExit
{
    Bar? _bar;
    float _progress;

    public void TriggerEnter(Collider other) => _bar?.Canvas.Active = true;

    public void TriggerExit(Collider other) => _bar?.Canvas.Active = false;

    /// <summary>The bar's widgets are the HUD's, so a dedicated server has none.</summary>
    public void ShowOn(Bar bar)
    {
        bar.Canvas.Active = _bar is { Canvas.Active: true };
        _bar = bar;
        SetProgress(_progress);
    }

    public void SetProgress(float progress)
    {
        _progress = progress;
        if (_bar is { ProgressImage: var image })
            (image.Colour, image.Fill) = (progress > 0 ? _bar.Team1ProgressColor : _bar.Team2ProgressColor, Math.Abs(progress));
    }

    /// <summary>The widgets of the bar, and the colour in which each team fills it.</summary>
    public sealed record Bar(Widget Canvas, Panel ProgressImage, Colour Team1ProgressColor, Colour Team2ProgressColor);
}
