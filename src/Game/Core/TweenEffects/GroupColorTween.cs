namespace Zarvel.Game.Core;

/// <summary>A colour that blends with the progress of its group.</summary>
public sealed class GroupColorTween(Colour from, Colour to, Action<Colour> setColor) : GroupTweenItem
{
    public Colour From { get; set; } = from;

    public Colour To { get; set; } = to;

    public Action<Colour> SetColor { get; } = setColor;

    public override void SetProgress(float progress) => SetColor(Colour.Lerp(From, To, progress));
}
