/*
 * Builds two boards that show who has won: `Create` the one between rounds, `DominationEnd` the
 * one with the restart button. Each lays out a card and gives its parts to a component beside it,
 * which has the card as `_content`. For the first board, `Rounds` makes a row for each team with a
 * number and an empty strip, and `Round` builds the tiles for that strip through a template.
 */
namespace Zarvel.Content;

/// <summary>Between the rounds of a mode that is won by rounds: who has taken which.</summary>
static class HudRoundBoard
{
    /// <summary>Low enough to leave the middle to the word "Victory".</summary>
    static readonly At Place = At.Bottom(110, 760);

    /// <summary>
    /// Both winning texts and both teams' rows are in the column from the start, and the board is
    /// not hidden here. `UIRoundDisplay` gets all of them and decides what is seen.
    /// </summary>
    public static Widget Create()
    {
        var texts = MatchHud.Texts[nameof(UIRoundDisplay)];
        return MatchHud.Group(
            "Round End",
            new Panel(Theme.Card, Place, Flow.Column, gap: 12, pad: 28, cross: Side.Centre)
            {
                new Label(Theme.H1.Coloured(Theme.BlueHi), texts["_blueWinsText"]).As(out var blueWins),
                new Label(Theme.H1.Coloured(Theme.RedHi), texts["_redWinsText"]).As(out var redWins),
                Rounds(Theme.BlueSide, out var blue),
                Rounds(Theme.RedSide, out var red),
            }.Named("Round Board").As(out var board),
            new UIRoundDisplay { _content = board, _blueWinsText = blueWins, _redWinsText = redWins, _blueTeam = blue, _redTeam = red });
    }

    /// <summary>It stands above the word "Victory", as the board stands below it.</summary>
    public static Widget DominationEnd(ScreenTexts texts) => new(At.Fill())
    {
        new Panel(Theme.Card, At.Top(250, h: 120), Flow.Row, gap: 32, pad: (36, 0))
        {
            // Left without text: the winner is known only at the end, and `UIDominationEndPanel`
            // holds the label.
            new Label(Theme.H1).As(out var winner),
            HudScore.Joined(HudScore.Plate(Theme.BlueSide, 96, out var blue), HudScore.Plate(Theme.RedSide, 96, out var red)),
            Kit.Main(texts["Restart"]).As(out var restart),
            new PointerLockComponent(PointerLockComponent.Mode.Unlock),
        }.Hidden().As(out var card),
        new UIDominationEndPanel
        {
            _content = card, _winnerLabel = winner, _score1Label = blue, _score2Label = red, _restartButton = restart,
        },
    };

    /// <summary>
    /// The strip starts empty. The template gets a lambda that closes over `side`, so a team's
    /// tiles take the same look as its plate.
    /// </summary>
    static Row Rounds(Look side, out UITeamRound team) => new(16)
    {
        HudScore.Plate(side, 96, out var won),
        new Row(6).As(out var rounds),
        new UITeamRound { _parent = rounds, _roundsWon = won, _itemTemplate = new("Round", () => Round(side)) }.As(out team),
    };

    /// <summary>
    /// The panel with the cup fills the whole tile, over the round's number; the number is seen
    /// while that panel is hidden. The field `_skullImage` holds this panel, cup included.
    /// </summary>
    static Panel Round(Look side) => new(Theme.Track, At.Sized(88, 56))
    {
        new Label(Theme.Score.Sized(30).Coloured(Theme.Low)).As(out var number),
        new Panel(side, At.Fill()) { new Icon(Icons.Cup, 30) }.As(out var mark),
        new UITeamRoundItem { _roundNumber = number, _skullImage = mark },
    };
}
