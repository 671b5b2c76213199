/*
 * Builds the dialogues shown when a league's day or a tournament is over. Each one lays out its
 * widgets, catches those that will change in out variables, and hands them to an activity
 * component that fills them in. The activity stands last in each initialiser because those
 * variables must be assigned before it can take them.
 */
namespace Zarvel.Content;

/// <summary>The dialogues that tell how a league's day or a tournament has ended.</summary>
static class EndScreens
{
    const float Width = 820;

    static readonly Look Spotlight = new(Theme.Volt.WithAlpha(0.25f), Theme.Volt.WithAlpha(0), Shading.Outwards);

    public static Widget LeagueFinished(ScreenTexts texts) => new Dialog(Width, closeOnBack: false)
    {
        new Column(8, cross: Side.Centre)
        {
            new Label(Theme.H1.Sized(72).Coloured(Theme.Volt), texts["Title"]),
            new Row(14) { new Label(Theme.H2).As(out var league), Kit.Pips(RankingCard.SubLeagues, out var stars, h: 22) },
            Spotlit(Prizes.Box(300, out var box)),
        },
        RankRows.PlayerAlone(out var row),
        new Label(Theme.Body, texts["Text"], wrap: true, align: Side.Centre).As(out var outlook),
        Answer(texts["Claim"], out var claim),
        new LeagueFinishedActivity
        {
            _leagueName = league, _stars = stars, _leagueItem = row, _lootBox = box, _claimReward = claim,
            _outlook = outlook, _newLeagueText = texts["NewLeague"],
        },
    };

    /// <summary>
    /// Both columns are built and neither is hidden here: the result with the player's row, and the
    /// countdown to the reset. They go to the activity as separate parts, so it can show them
    /// apart.
    /// </summary>
    public static Widget Failed(ScreenTexts texts) => new Dialog(Width, closeOnBack: false)
    {
        new Column(24)
        {
            new Label(Theme.H1, texts["Title"], align: Side.Centre),
            new Label(Theme.Strong.Sized(32), align: Side.Centre).As(out var place),
            RankRows.PlayerAlone(out var row),
        }.As(out var result),
        new Column(24, cross: Side.Centre)
        {
            new Label(Theme.H1, texts["ResetTitle"]),
            new Label(Theme.Strong.Sized(32), texts["ResetText"]),
            RankRows.Countdown("", Theme.Score.Coloured(Theme.Volt), out var timer),
        }.As(out var outlook),
        Answer(texts["Ok"], out var ok),
        new LeagueFinishedFailedActivity
        {
            _mainInfo = result, _resetLeagueTimeInfo = outlook, _reachedPositionInfo = place, _leagueItem = row,
            _timer = timer, _okButton = ok,
        },
    };

    public static Widget TournamentFinished(ScreenTexts texts)
    {
        var screen = new Dialog(Width)
        {
            new Label(Theme.H1.Sized(72).Coloured(Theme.Volt), texts["Title"], align: Side.Centre),
            RankRows.PlayerAlone(out var row),
            new Label(Theme.Body, texts["Text"], wrap: true, align: Side.Centre),
            Spotlit(RankRows.Prize(220, textSize: 48, out var prize)),
            Answer(texts["Close"], out var close),
            new TournamentFinishedActivity { _prize = prize, _rankListItem = row },
        };
        // This activity is given no button, unlike the other two. The close button gets its own
        // component instead, once the initialiser has assigned it.
        close.Add(new ActivityBackButton());
        return screen;
    }

    /// <summary>
    /// Makes the centred button that ends a dialogue and also answers to the enter key. The minimum
    /// width of 300 keeps a short word such as "OK" from giving a tiny button.
    /// </summary>
    public static Row Answer(string text, out Button button) => new(main: Side.Centre)
    {
        Kit.Main(text).Named("GoOn").Holding(new EnterKeyButton()).With(answer => answer.MinWidth = 300).As(out button),
    };

    /// <summary>
    /// Centres a prize on a glow that fades from a quarter of full strength to nothing.
    /// </summary>
    static Panel Spotlit(Widget prize) => new(Spotlight, flow: Flow.Row, pad: (40, 0), main: Side.Centre) { prize };
}
