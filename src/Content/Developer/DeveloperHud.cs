namespace Zarvel.Content;

/// <summary>What a developer sees in a match besides the display: the bots' difficulty, and as a guest the round trip.</summary>
static class DeveloperHud
{
    public static readonly Template<UIBotsDifficultyPanel> Template = new("Developer HUD", Create);

    static Widget Create() => new Canvas("Developer HUD", CanvasOrder.DeveloperHud)
    {
        new Label(Theme.Small.Haloed(), at: At.TopRight(Theme.MatchMargin, 24)) { Active = !NetworkManager.IsServer }
            .As(out var roundTrip).Holding(new UIPingDisplay { _textLabel = roundTrip }),
        new Panel(Theme.Glass, At.TopLeft(Theme.MatchMargin, 270), Flow.Column, pad: 16) { new Label(Theme.Small).As(out var text) }
            .Hidden().As(out var content),
        new UIBotsDifficultyPanel { _difficultyText = text, _content = content },
    };
}
