namespace Zarvel.Content;

/// <summary>The band across the screen that tells how the match went, and the sequence that leaves the match behind it.</summary>
public static class MatchEnd
{
    const float BandHeight = 220;

    public static SceneObject Create()
    {
        var canvas = new Canvas("Victory", CanvasOrder.Menu)
        {
            Band("Victory", Theme.Blue, Theme.BlueLo).Hidden().As(out var victory),
            Band("Defeat", Theme.Red, Theme.RedLo).Hidden().As(out var defeat),
            new UIVictoryCanvas { _victory = victory, _defeat = defeat }.As(out var shown),
        };
        canvas.Active = false;
        return new SceneObject("Match End") { canvas, new ClientGameEndSequence { VictoryCanvas = shown } };
    }

    static Panel Band(string word, Colour top, Colour foot) =>
        new(new Look(top, foot).Edge(Theme.Hi, 3).Glow(Theme.Ink9.WithAlpha(0.7f), 40).Slanted(),
            At.Centre(1100, BandHeight), Flow.Row, main: Side.Centre, cross: Side.Centre)
        {
            new Label(Theme.Mega, MatchHud.Texts[nameof(UIVictoryCanvas)][word]),
        };
}
