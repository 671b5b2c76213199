namespace Zarvel.Game.Core;

/// <summary>Bobs an arrow up and down while it is enabled.</summary>
public sealed class UIUpDownTween : Component
{
    public required Widget rectTransform;
    public float duration = 1;
    public float distance = 50;
    public Ease easeType = Ease.InOutSine;

    protected override void OnEnabled() =>
        rectTransform.MoveYTo(rectTransform.Position.Y + distance, duration).With(easeType).Loops(-1, LoopType.BackAndForth);

    protected override void OnDisabled() => Tween.Kill(rectTransform);
}
