/*
 * Builds the toast's canvas in code: a card holds an icon and a label, and the UIToastMessage is
 * added last because it takes the card and label that As has just put out.
 */
namespace Zarvel.Content;

/// <summary>The app-wide message that slides down from the top edge.</summary>
public static class Toast
{
    public static readonly Template<UIToastMessage> Template = new("Toast", () => new Canvas("Toast", CanvasOrder.Toast)
    {
        new Panel(Theme.Card.Edge(Theme.Volt, 2) with { Corners = new(0, 0, 2, -18) }, At.Top(-2, h: 66), Flow.Row, gap: 14, pad: (28, 0))
        {
            new Icon(Icons.Flag, 26, Theme.Volt),
            new Label(Theme.Strong).As(out var message),
        }.As(out var panel),
        new UIToastMessage { _messageRectTransform = panel, _messageLabel = message },
    });
}
