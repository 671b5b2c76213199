/*
 * Lays out the hero selection and wires its parts together. Create makes a Group for each class,
 * and every group carries a template that calls Card for a new hero card.
 * CharacterSelectionActivity receives the groups and the exit button, and its OnHeroShown event
 * drives the HeroSheet underneath.
 */
namespace Zarvel.Content;

/// <summary>The hero selection of a match: left of the shop three classes of three cards, over what the chosen hero brings.</summary>
static class HeroSelectionScreen
{
    /// <summary>
    /// Three cards and two gaps of 10 take 518, just inside the 520 that the panel's 560 leaves
    /// after a padding of 20 on either side. Wider cards need a wider panel.
    /// </summary>
    const float CardWidth = 166;
    const float CardHeight = 152;

    /// <summary>Who shops while he waits to come back does not leave for the fight. Before a round the dead are about to rise.</summary>
    static bool IsForTheFallen =>
        LocalSide.Player is { Vitals.IsAlive: false } && Scenes.Find<GameModeBase>() is { CurrentPhase: GamePhase.Attack };

    public static Widget Create(ScreenTexts texts)
    {
        // Decided once, when the screen is made: the words of the exit do not change if the phase
        // does while it is open. A dead player in any phase but Attack gets the usual ones.
        var wayOut = IsForTheFallen ? texts["Fallen"] : texts;
        // Going back does not close the overlay by itself; the exit button is handed to the
        // activity instead.
        var screen = new Overlay(closeOnBack: false)
        {
            ShopScreen.Frame().Holding(
                Kit.Card(At.TopLeft(Theme.MatchMargin, ShopScreen.Top, 560, ShopScreen.Height), gap: 6, pad: 20).Holding(
                    new Label(Theme.H2, texts["Title"]),
                    Group(texts, HeroType.Runner, Icons.Sprint, out var runners),
                    Group(texts, HeroType.Support, Icons.Cross, out var supports),
                    Group(texts, HeroType.Defender, Icons.Shield, out var defenders),
                    Kit.Spacer(),
                    new HeroSheet().As(out var sheet)),
                new Column(8, At.BottomRight(Theme.MatchMargin, 20, ShopScreen.SideWidth))
                {
                    Kit.Main(wayOut["Exit"], Icons.Check, h: 96).As(out var exit),
                    new Label(Theme.Strong.Sized(22).Haloed(), wayOut["ExitKey"], align: Side.Centre).OnlyForKeys(),
                }),
            new CharacterSelectionActivity
            {
                _runnerGroup = runners, _supportGroup = supports, _defenderGroup = defenders, _exitButton = exit,
            }.As(out var selection),
        };
        // Joined only now, when both exist. A hero announced before this line would not reach the
        // sheet.
        selection.OnHeroShown += sheet.Show;
        return screen;
    }

    static Column Group(ScreenTexts texts, HeroType type, Sprite icon, out UIPlayerTypeGroup group) => new(6)
    {
        new Row(10)
        {
            new Icon(icon, 22, Theme.Volt),
            new Label(Theme.H3.Sized(22), texts[$"{type}"]),
            new Label(Theme.Small.Coloured(Theme.Low), texts[$"{type}Hint"]),
            new UIGroupDetails().As(out var details),
        },
        new Row(10).As(out var cards),
        new UIPlayerTypeGroup { _container = cards, _cardTemplate = new("HeroCard", Card), _groupDetails = details }.As(out group),
    };

    /// <summary>
    /// The three faces share one area, one for each state of the card. The available and the
    /// selected face each need a level label of their own, because a widget has one place in the
    /// tree; so the component gets both.
    /// </summary>
    static Button Card() => new Button(Theme.CardButton, at: At.Sized(CardWidth, CardHeight)).As(out var button).Holding(
        Face(new Look(Theme.Ink8, Theme.Ink9).Cut(10), new Icon(Icons.Lock, 22, Theme.Low))
            .With(face => (face.Grey, face.Alpha) = (1, 0.4f))
            .As(out var locked),
        Face(Theme.Portrait, new Label(Theme.Score.Sized(30).Coloured(Theme.Volt)).As(out var level)).As(out var available),
        Face(new Look(Theme.Blue, Theme.BlueLo).Cut(10), new Label(Theme.Score.Sized(30).Coloured(Theme.Volt)).As(out var selectedLevel))
            .As(out var selected),
        new Label(Theme.H3.Sized(22).Haloed(), at: At.BottomLeft(14, 10)).As(out var name),
        new UIHeroCard
        {
            _notAvailableView = locked, _availableView = available, _selectedView = selected, _button = button, _canvas = button,
            _nameText = name, _levelText = level, _levelTextReversed = selectedLevel,
        });

    /// <summary>
    /// The corner widget keeps its own size and is only moved to the bottom right. The dark fade
    /// below it keeps text readable on a bright portrait.
    /// </summary>
    static Picture Face(Look look, Widget corner) => new Picture(null, At.Fill(3), look) { Covers = true }.Holding(
        new Panel(new Look(Theme.Ink9.WithAlpha(0), Theme.Ink9.WithAlpha(0.9f)) { Corners = new(0, 0, 2, -10) }, At.FillBottom(72)),
        corner.Placed(At.BottomRight(10, 8, corner.Size.X, corner.Size.Y)));
}
