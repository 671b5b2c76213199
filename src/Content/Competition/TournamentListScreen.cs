namespace Zarvel.Content;

/// <summary>The list of tournaments: a card for each, side by side.</summary>
static class TournamentListScreen
{
    public static Widget Create(ScreenTexts texts)
    {
        var page = new Page(texts["Title"], Icons.Cup)
        {
            new Row(32, At.Fill(0, 0, 0, 48), main: Side.Centre).As(out var cards),
            new Label(Theme.Body, texts["NoTickets"], At.Bottom()),
        };
        page.Header.Add([new Label(Theme.Body, texts["Tickets"]), Kit.Chip(Icons.Ticket, Theme.Cyan, out var tickets)]);
        page.SceneObject.Add(MenuTutorials.OnOpening("TournamentList"));
        return page.Holding(
            new TournamentListActivity { _itemTemplate = new("Cup", () => Card(texts)), _container = cards, _myTickets = tickets });
    }

    static Panel Card(ScreenTexts texts) => Kit.Card(At.Sized(560), gap: 20, pad: 32).Holding(
        new Row(12)
        {
            new Picture(RankRows.GoldCup, At.Sized(190, 190)),
            new Column(8)
            {
                new Label(Theme.H1.Sized(52)).As(out var name),
                new Row(8)
                {
                    new Icon(Icons.Clock, 20, Theme.Low),
                    new Label(Theme.Strong).As(out var dates),
                    new Label(Theme.Body).As(out var days),
                    new Label(Theme.Body, texts["Days"]),
                },
                RankRows.Countdown(texts["TimeLeft"], Theme.Strong, out var timeLeft),
            },
        },
        RankRows.CupPrizes(out var prizes),
        Kit.Main(texts["Enter"], h: 88).Named("TournamentEnter").Identified("TournamentEnter")
            .Holding(Kit.Chip(Icons.Ticket, Theme.Cyan, out var price)).As(out var enter),
        Kit.Main(texts["Play"], Icons.Play, h: 88).Named("TournamentContinue").As(out var play),
        new UITournamentDetails
        {
            _tournamentName = name, _ticketCount = price, _durationDates = dates, _durationDays = days, _timeLeft = timeLeft,
        }.As(out var details),
        new TournamentListItem { _prizesInfo = prizes, _detailsInfo = details, _enterButton = enter, _playButton = play });
}
