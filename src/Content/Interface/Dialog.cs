namespace Zarvel.Content;

/// <summary>A card that pops up over a scrim; the widgets in its braces stand in a column on the card.</summary>
public sealed class Dialog : Overlay
{
    public Dialog(float width = 720, bool closeOnBack = true) : base(closeOnBack)
    {
        var card = Kit.Card(At.Centre(width), gap: 24, pad: 40);
        Add(new Panel(Theme.Scrim, At.Fill()) { RayTarget = true });
        Add(card);
        Add(new ActivityPopTween { _contentRect = card });
        Body = card;
    }
}
