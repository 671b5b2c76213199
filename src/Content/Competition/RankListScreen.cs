/*
 * Lays out the rank list for leagues and for tournaments alike. The left column holds the title
 * and both kinds of prizes, and the right one a scrolling table. LeagueRankListActivity receives
 * all the parts, with a template for the players' rows, and FirstTimeRankUpEvaluation receives the
 * hint and the tutorials. The helpers below build single sections and pass out the pieces that
 * those two need.
 */
namespace Zarvel.Content;

/// <summary>The rank list: a tall card with the prizes on the left and the whole table on the right.</summary>
static class RankListScreen
{
    public static Widget Create(ScreenTexts texts)
    {
        // The order matters: the activity at the end uses variables that the widgets above it
        // assign. The table starts with nothing but the separator, since the rows are made later
        // from _itemTemplate.
        var screen = new Overlay(closeOnBack: false)
        {
            new Panel(Theme.Scrim, At.Fill()) { RayTarget = true },
            new Panel(Theme.Card, At.Centre(1400, 960))
            {
                new Column(20, At.FillLeft(440, left: 40, ends: 40))
                {
                    new Column(4, cross: Side.Start)
                    {
                        new Label(Theme.Tag.Coloured(Theme.Volt)).As(out var title),
                        new Label(Theme.H1).As(out var name),
                        Kit.Pips(RankingCard.SubLeagues, out var pips, h: 24),
                    },
                    LeaguePrizes(texts, out var leaguePrizes, out var hint),
                    CupPrizes(texts, out var cupPrizes),
                    Kit.Spacer(),
                    Kit.Main(texts["Close"]).Named("GoOn").Holding(new ActivityBackButton(), new EnterKeyButton()).As(out var close),
                },
                new Scroll(new Column(4, pad: (14, 12)) { Separator(texts).As(out var separator) }, At.Fill(506, 28, 26, 28))
                    .As(out var table),
            },
            GameSounds.For("_rankUpSoundEmitter").As(out var sound),
            new LeagueRankListActivity
            {
                _itemTemplate = new("Row", () => RankRows.Player(out _)), _scrollRect = table,
                _advancingItemsSeparatorContainer = separator,
                _leagueTitleText = title, _leagueNameText = name, _imageListProgress = pips, _closeButton = close,
                _prizesLeagues = leaguePrizes, _prizesTournament = cupPrizes, _rankUpSoundEmitter = sound,
            },
        };

        // They speak of a league, so a cup's table hides them together with the league's prizes.
        var tutorials = leaguePrizes.SceneObject.Add(MenuTutorials.OnOpening("RankList").SceneObject);
        // Kept inactive so that the tutorials do not start merely because the screen was built;
        // the evaluation below holds the object and can switch it on.
        tutorials.Active = false;
        return screen.Holding(new FirstTimeRankUpEvaluation { _tutorialUI = hint.SceneObject, _TutorialStarter = tutorials });
    }

    /// <summary>
    /// The hint is passed out beside the info because the prize component has no use for it, while
    /// the first rank-up does. The inner column stays empty until prizes are made from the
    /// template.
    /// </summary>
    static Column LeaguePrizes(ScreenTexts texts, out LeagueRankingPrizeInfo info, out Label hint) => new(16)
    {
        new Row { RankRows.Countdown(texts["TimeLeft"], Theme.Score.Sized(34), out var timer).Identified("RankListTimeLeft") },
        new Row { Kit.Caption(texts["Prizes"]).Identified("RankListPrizes") },
        new Column(4).As(out var prizes),
        new Label(Theme.Body, texts["FirstTimeRankUp"], wrap: true).Identified("RankListRules").As(out hint),
        new LeagueRankingPrizeInfo
        {
            _prizeContainer = prizes, _prizeTemplate = new("Prize", RankRows.LeaguePrize), _countDownTimer = timer,
        }.As(out info),
    };

    /// <summary>
    /// The counterpart of LeaguePrizes with the same heading and countdown, but without a hint. Its
    /// rows come from RankRows.CupPrizes, which brings its own template.
    /// </summary>
    static Column CupPrizes(ScreenTexts texts, out UITournamentPrizeInfo info) => new(16)
    {
        RankRows.Countdown(texts["TimeLeft"], Theme.Score.Sized(34), out var timer),
        Kit.Caption(texts["Prizes"]),
        RankRows.CupPrizes(out var prizes),
        new UITournamentPrizeInfo { _prizes = prizes, _timer = timer }.As(out info),
    };

    /// <summary>
    /// Marks the border of those who advance. The activity gets it as a container of its own, apart
    /// from the rows, so it can be moved to the right place among them.
    /// </summary>
    static Row Separator(ScreenTexts texts)
    {
        return new(12, At.Sized(h: 36))
        {
            Line(),
            new Icon(Icons.TriUp, 16, Theme.Green),
            new Label(Theme.Tag.Coloured(Theme.Green), texts["Advancing"]),
            Line(),
        };

        // Both lines start at width 0 and grow equally, so they share what the words leave and
        // keep them in the middle.
        static Panel Line() => new Panel(Theme.Green.WithAlpha(0.5f), At.Sized(0, 2)).Grown();
    }
}
