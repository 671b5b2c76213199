namespace Zarvel.Content;

/// <summary>The tournament screen: a column for each day, and on the right the player's cup and the way into the next match.</summary>
static class TournamentScreen
{
    const float SideWidth = 400;

    static readonly Look TodaysLight = new Look(Theme.Hi.WithAlpha(0.14f), Theme.Hi.WithAlpha(0)).Edge(Theme.Hi, 3).Cut(18);

    public static Widget Create(ScreenTexts texts)
    {
        var page = new Page("", Icons.Cup)
        {
            new Row(16, At.Fill(0, 0, SideWidth + 32, 0), cross: Side.Stretch).As(out var days),
            new Column(16, At.FillRight(SideWidth))
            {
                new Panel(Theme.Card, flow: Flow.Column, gap: 8, pad: 24, main: Side.Centre, cross: Side.Centre)
                {
                    new Picture(null, At.Sized(340, 340))
                    {
                        new Label(Theme.Score.Sized(60).Coloured(Theme.Ink9), at: At.Centre(y: 56)).As(out var place),
                    }.As(out var cup),
                    Kit.Caption(texts["Total"]),
                    new Row(14) { new Icon(Icons.ThumbUp, 44), new Label(Theme.Score.Sized(72)).As(out var total) },
                }.Grown(),
                Kit.Quiet(texts["Ranking"], Icons.List, 72).Named("TournamentTable").As(out var ranking),
                Kit.Main(texts["Play"], Icons.Play, 112).Named("TournamentPlay").Identified("TournamentPlay").As(out var play),
                new Button(Theme.MainButton with { Text = Theme.MainButton.Text.Sized(42) }, texts["Retry"], Icons.Reload, At.Sized(h: 112))
                    .Named("TournamentRetry")
                    .As(out var retry),
            },
        };
        page.SceneObject.Add(MenuTutorials.OnOpening("Tournament"));
        return page.Holding(new TournamentActivity
        {
            _itemTemplate = new("Day", () => Day(texts)), _container = days, _tournamentName = page.Title, _totalScore = total,
            _playButton = play, _retryButton = retry, _rankingButton = ranking, _tournamentPlace = place, _cupImage = cup,
            _cupGoldSprite = RankRows.GoldCup, _cupSilverSprite = RankRows.SilverCup, _cupWhiteSprite = RankRows.WhiteCup,
        });
    }

    public static Widget Prizes(ScreenTexts texts) => new Dialog(860)
    {
        new Label(Theme.H1, texts["Title"], align: Side.Centre),
        new Row(main: Side.Centre, cross: Side.End)
        {
            new Picture(RankRows.SilverCup, At.Sized(210, 210)),
            new Picture(RankRows.GoldCup, At.Sized(280, 280)),
            new Picture(RankRows.BronzeCup, At.Sized(180, 180)),
        },
        new Label(Theme.Body.Sized(28), texts["Text"], wrap: true, align: Side.Centre),
        EndScreens.Answer(texts["Ok"], out var ok),
        new TournamentRulesActivity { _okButton = ok },
    };

    public static Widget Rules(ScreenTexts texts) => new Dialog(860)
    {
        new Label(Theme.H1, texts["Title"], align: Side.Centre),
        texts["Lines"].Lines.Zip([Icons.Clock, Icons.ThumbUp, Icons.Reload], (line, icon) => new Row(24)
        {
            new Icon(icon, 44, Theme.Volt),
            new Label(Theme.Body.Sized(28), line, At.Sized(0), wrap: true).Grown(),
        }),
        EndScreens.Answer(texts["Ok"], out var ok),
        new TournamentRulesActivity { _okButton = ok },
    };

    public static Widget ExtraMatch(ScreenTexts texts) => new Dialog(860, closeOnBack: false)
    {
        new Row { new Label(Theme.H1, texts["Title"]).Grown(), Kit.IconButton(Icons.Close).Holding(new ActivityBackButton()) },
        new Label(Theme.Body.Sized(28), texts["Text"], wrap: true),
        EndScreens.Answer(texts["Watch"], out var watch),
        new TournamentImproveWorstAdActivity { _addButton = watch },
    };

    static Column Day(ScreenTexts texts) => new Column(12, At.Sized(0), pad: 20)
    {
        new Panel(Theme.Card).Floating(At.Fill()),
        new Panel(TodaysLight).Floating(At.Fill()).As(out var light),
        new Label(Theme.H2, align: Side.Centre).As(out var name),
        new Row(at: At.Sized(h: 28), main: Side.Centre) { RankRows.Countdown(texts["DayEnds"], Theme.Strong.Sized(22), out var timer) },
        new Column(12, main: Side.Centre, cross: Side.Centre)
        {
            new Icon(Icons.Lock, 56, Theme.Ink5),
            new Label(Theme.H3.Coloured(Theme.Low), texts["EmptyDay"]),
        }.Grown().As(out var empty),
        new Column(20)
        {
            new Column(8).Grown().As(out var slots),
            new Row(12, main: Side.Centre) { new Icon(Icons.ThumbUp, 30), new Label(Theme.Score.Sized(48)).As(out var total) },
        }.Grown().As(out var begun),
        new TournamentDayItem
        {
            _dayNameText = name, _totalDayScore = total, _dayEndTimerText = timer, _emptyDay = empty, _activeDay = begun,
            _itemTemplate = new("Match", () => Slot(texts)), _container = slots,
            _activeDayBackground = light, _activeBackgroundColor = Theme.Volt, _normalBackgroundColor = Colour.Clear,
        },
    }.Grown();

    static Panel Slot(ScreenTexts texts) => new Panel(Theme.Well, At.Sized(h: 0), Flow.Column, gap: 10, pad: (20, 0), main: Side.Centre)
    {
        new Panel(new Look(Theme.Cyan.WithAlpha(0.1f)).Edge(Theme.Cyan, 2).Round(2)).Floating(At.Fill()).Hidden().As(out var offer),
        new Label(Theme.Score.Sized(24).Coloured(Theme.Low)).Floating(At.TopLeft(12, 10)).As(out var number),
        new Row(10, main: Side.Centre)
        {
            new Icon(Icons.ThumbUp, 26, Theme.Mid).As(out var trophy),
            new Label(Theme.Score.Sized(40)).As(out var fame),
        },
        new Button(Theme.QuietButton, texts["ByAdvert"], Icons.Reload, At.Sized(h: 52)).Named("PlayForAdvert").As(out var watch),
        Kit.Main(texts["Play"], Icons.Play, 64).Floating(At.Centre(210, 64)).Named("PlayNow").Hidden().As(out var play),
        new TournamentMatchItem
        {
            _numberText = number, _fameText = fame, _trophyIcon = trophy,
            _watchAdToPlayButton = watch, _playNowButton = play, _activeAdButtonBckground = offer,
        },
    }.Grown();
}
