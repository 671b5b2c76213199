namespace Zarvel.Game.Hud;

/// <summary>The line before a base on the replay's map. It lights up while an opponent is past it.</summary>
public sealed class ReplayScoreLine : Component
{
    const float GrowSeconds = 0.2f;

    public required Graphic _lineImage, _scorelineText;
    public Vector2 _highlightedTextScale = new(2);
    public Colour _normalColor = Colour.White, _highlightedColor = Colour.Yellow;
    bool _highlighted;

    public void SetHighlight(bool highlight)
    {
        if (highlight == _highlighted)
            return;

        _highlighted = highlight;
        _lineImage.Colour = _scorelineText.Colour = highlight ? _highlightedColor : _normalColor;
        Tween.Kill(_scorelineText);
        if (highlight)
            _scorelineText.ScaleTo(_highlightedTextScale, GrowSeconds).With(Ease.InOutSine);
        else
            _scorelineText.Scale = Vector2.One;
    }
}
