namespace Zarvel.Content;

/// <summary>The menu's right side: the league or the tournament, browsed place by place, and the statistics beside it.</summary>
public static class RankingCard
{
    public const float Width = 470;
    public const int SubLeagues = 3;
    const float Top = 138;
    const int ExcerptLines = 3;

    static ScreenTexts Texts => ScreenTexts.Of(ScenePaths.Client);

    /// <param name="ownOnly">Hidden while another player's row is shown.</param>
    public static Widget Create(Widget[] ownOnly, out UIRanking ranking)
    {
        // At the fighters' feet, so that they and the buttons stay in view.
        var statistics = StatsPanel.Create(At.Bottom(48, 500), out var stats);
        var steps = StepButtons(out var buttons);
        var league = LeagueView(stats, buttons, out var leagueUI);
        var tournament = TournamentView(stats, buttons, out var tournamentUI).Hidden();
        ranking = new UIRanking
        {
            LeagueUI = leagueUI,
            TournamentUI = tournamentUI,
            _previousButton = buttons.Previous,
            _nextButton = buttons.Next,
            _elementsActiveOnlyForMyPlayer = ownOnly,
        };
        return new Widget(At.Fill())
        {
            statistics,
            new Column(12, At.TopRight(Theme.MenuMargin, Top, Width))
            {
                Kit.Card(gap: 16).Named("Ranking").Identified("RankingRow")
                    .Holding(league, tournament, steps, ranking, new UILeagueAndTournamentRanking()),
                TournamentButtons(ranking),
            },
        };
    }

    static Row StepButtons(out Steps buttons)
    {
        buttons = new(Step(Icons.Left).Named("Previous"), Kit.IconButton(Icons.List).Named("RankList"),
            Kit.IconButton(Icons.Bars).Named("ShowStatistics"), Step(Icons.Right).Named("Next").With(next => next.Reverse = true));
        return new Row(10) { buttons.Previous, buttons.RankList, buttons.Statistics, buttons.Next };

        // Room for a place, or for the name of the league next door.
        static Button Step(Sprite arrow)
        {
            var step = new Button(Theme.QuietButton, "", arrow, At.Sized(0, 48)) { Pad = (10, 0) }.Grown();
            step.Text.Sized(0).Grown().With(text => (text.Align, text.ShrinksTo) = (Side.Centre, 0.6f));
            return step;
        }
    }

    static Column LeagueView(UIPlayerStats stats, Steps buttons, out UILeague view)
    {
        UILeagueExcerpt.Line[] lines = [.. Enumerable.Range(0, ExcerptLines).Select(_ => ExcerptLine())];
        return new Column(14)
        {
            Heading(out var title).Holding(Kit.Pips(SubLeagues, out var pips)).Identified("LeagueTimeLeft"),
            Standing(out var place),
            new Row(10) { new Picture(null, At.Sized(30, 20)).As(out var flag), place.Name },
            new Column(3) { lines.Select(line => line.Plate) },
            NextLeague(out var nextLeague).Hidden(),
            new UIPlayerRankingDetails
            {
                _leagueNameText = title.Name, _countdownTimer = title.Countdown, _progress = pips, _flagImage = flag,
                _nameText = place.Name, _placeText = place.Rank, _rankPlaceBackground = place.Rank, _fameText = place.Fame,
                _rankUpText = place.Up, _rankDownText = place.Down, _advancingColor = Theme.Green, _myPlayerNameColor = Theme.Volt,
            }.As(out var details),
            new UILeague
            {
                _playerRankingDetails = details, _playerStats = stats, _nextLeaguePanel = nextLeague,
                _previousRankText = buttons.Previous.Text, _nextRankText = buttons.Next.Text,
                _rankListButton = buttons.RankList, _showStatsButton = buttons.Statistics,
            }.As(out view),
            new UILeagueExcerpt
            {
                _league = view, _lines = lines,
                _ownStyle = new(Theme.OwnRow, Theme.Ink9), _shownStyle = new(new Look(Theme.Ink6).Round(2), Theme.Hi),
                _otherStyle = new(Theme.Well, Theme.Mid),
            },
        };
    }

    static Column TournamentView(UIPlayerStats stats, Steps buttons, out UITournament view)
    {
        var heading = Heading(out var title, cupSize: 72);
        title.Cup.Add(new Label(Theme.Score.Sized(24).Coloured(Theme.Ink9), at: At.Centre(y: 12)).As(out var cupPlace));
        return new Column(14)
        {
            heading,
            Standing(out var place),
            place.Name,
            new Row { new Label(Theme.Strong).Grown().As(out var day), new Label(Theme.Strong).As(out var matches) },
            new UIPlayerTournamentRankingDetails
            {
                _leagueNameText = title.Name, _countdownTimer = title.Countdown, _cupImage = title.Cup, _cupPlaceText = cupPlace,
                _nameText = place.Name, _placeText = place.Rank, _rankPlaceBackground = place.Rank, _fameText = place.Fame,
                _rankUpText = place.Up, _rankDownText = place.Down, _advancingColor = Theme.Green, _myPlayerNameColor = Theme.Volt,
                _tournamentDayText = day, _matchesText = matches, _goldCup = Theme.Gold, _silverCup = Theme.Silver,
                _timeLeftText = title.TimeLeft, _dayEndsText = Texts["DayTimeLeft"], _cupEndsText = Texts["TimeLeft"],
            }.As(out var details),
            new UITournament
            {
                _playerRankingDetails = details, _playerStats = stats,
                _previousRankText = buttons.Previous.Text, _nextRankText = buttons.Next.Text,
                _rankListButton = buttons.RankList, _showStatsButton = buttons.Statistics,
            }.As(out view),
        };
    }

    static Row Heading(out Title title, float cupSize = 38)
    {
        var time = new Label(Theme.Small);
        var countdown = new UICountdownTimer { _timeText = time, _format = "{0}:{1:00}:{2:00}", _dayFormat = true };
        var timeLeft = new Label(Theme.Small.Coloured(Theme.Low), Texts["TimeLeft"]);
        title = new(new Icon(Icons.Cup, cupSize, Theme.Volt), new Label(Theme.H2), timeLeft, countdown);
        return new Row(14)
        {
            title.Cup,
            new Column { title.Name, new Row(6) { title.TimeLeft, time.Holding(title.Countdown) } }.Grown(),
        };
    }

    static Row Standing(out Place place)
    {
        var name = new Label(Theme.H3, at: At.Sized(Width - 90)) { Ellipsis = true };
        var climb = Change(Theme.Green).Holding(new Icon(Icons.TriUp, 24, Theme.Green, At.Left(-30)));

        // A fall has its minus sign.
        place = new(name, new Label(Theme.Mega.Sized(104)), climb, Change(Theme.RedHi), new Label(Theme.Score.Sized(32)));
        return new Row(12)
        {
            place.Rank,
            place.Up,
            place.Down,
            Kit.Spacer(),
            new Column(2, cross: Side.End)
            {
                new Row(8) { new Icon(Icons.ThumbUp, 24), place.Fame }, new Label(Theme.Small, Texts["Fame"]),
            },
        };

        static Label Change(Colour colour) => new(Theme.Score.Sized(34).Coloured(colour), at: At.Centre(x: 38));
    }

    static UILeagueExcerpt.Line ExcerptLine()
    {
        var plate = new Panel(Theme.Well, At.Sized(h: 46), Flow.Row, gap: 12, pad: (14, 0))
        {
            new Label(Theme.Score.Sized(24), at: At.Sized(48)).As(out var place),
            new Label(Theme.Strong, at: At.Sized(0)) { Ellipsis = true }.Grown().As(out var name),
            new Label(Theme.Strong).As(out var fame),
        };
        return new(plate, place, name, fame);
    }

    static Button NextLeague(out UINextLeaguePanel panel)
    {
        var button = Kit.Quiet("");
        return button.Holding(
            Kit.Pips(SubLeagues, out var pips),
            new Icon(Icons.Lock, 24).As(out var locked),
            new UINextLeaguePanel { _button = button, _leagueNameText = button.Text, _progress = pips, _lock = locked }.As(out panel));
    }

    static Column TournamentButtons(UIRanking ranking) => new()
    {
        Kit.Quiet(Texts["Cups"], Icons.Ticket, 72).Named("Cups").Identified("EliminationsButton").As(out var cups),
        Kit.Quiet(Texts["BackToLeague"], Icons.Left, 72).Named("BackToLeague").As(out var back),
        Kit.Quiet(Texts["YourCup"], Icons.Cup, 72).Named("FollowedCup").With(cup => cup.Pad = (24, 0)).As(out var followed).Holding(
            Kit.Spacer(),
            Figure(Texts["CupPlace"], out var place),
            Figure(Texts["CupDay"], out var day),
            Figure(Texts["CupMatches"], out var match)),
        new UIActiveLeague { _dayText = day, _matchText = match, _placeText = place }.As(out var activeLeague),
        new UILeagueEliminationsButton
        {
            _ranking = ranking, _activeLeague = activeLeague,
            _showTournamentButton = cups, _backToLeagueButton = back, _selectedTournamentButton = followed,
        },
    };

    static Column Figure(string name, out Label figure) =>
        new(at: At.Sized(72), cross: Side.Centre) { new Label(Theme.Score.Sized(26)).As(out figure), new Label(Theme.Small, name) };

    sealed record Steps(Button Previous, Button RankList, Button Statistics, Button Next);

    sealed record Title(Icon Cup, Label Name, Label TimeLeft, UICountdownTimer Countdown);

    sealed record Place(Label Name, Label Rank, Label Up, Label Down, Label Fame);
}
