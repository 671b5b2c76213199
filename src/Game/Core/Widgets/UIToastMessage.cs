namespace Zarvel.Game.Core;

/// <summary>A short message that slides in from above and goes by itself.</summary>
public sealed class UIToastMessage : Component
{
    const float LettersReadPerSecond = 12;

    public required Widget _messageRectTransform;
    public required Label _messageLabel;
    public float _hideDelay = 2.5f;
    public float _fadeInDuration = 0.15f;
    public Ease _fadeInEase = Ease.OutSine;
    public float _fadeOutDuration = 0.2f;
    public Ease _fadeOutEase = Ease.OutSine;
    Tween? _sequence;
    Vector2 _shownPosition;
    Vector2 _hiddenPosition;

    /// <param name="atLeast">Seconds, for a message that comes while the player looks at something else.</param>
    public void Show(string message, float atLeast = 0)
    {
        _sequence?.Kill();
        InstantHide();
        _messageLabel.Text = message;
        _messageRectTransform.Active = true;
        _sequence = Tween.Sequence(this)
            .Append(_messageRectTransform.MoveTo(_shownPosition, _fadeInDuration).With(_fadeInEase))
            .Wait(Math.Max(Math.Max(_hideDelay, atLeast), message.Length / LettersReadPerSecond))
            .Append(_messageRectTransform.MoveTo(_hiddenPosition, _fadeOutDuration).With(_fadeOutEase))
            .Call(InstantHide);
    }

    public void InstantHide()
    {
        _messageRectTransform.Position = _hiddenPosition;
        _messageRectTransform.Active = false;
    }

    protected override void OnCreated()
    {
        _shownPosition = _messageRectTransform.Position;
        _hiddenPosition = _shownPosition + new Vector2(0, _messageRectTransform.Extent.Y);
        InstantHide();
    }
}
