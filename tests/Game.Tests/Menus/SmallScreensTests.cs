/*
 * Checks the small screens around the menu: a tutorial, the ticket offer, the match history, a
 * developer's card screen and links. The constructor brings a fresh TestProgram to the menu for
 * each test, and Dispose ends it. Most tests open their screen through Stack, let time pass so
 * that it can be used, and then compare its texts or the game's state.
 */
namespace Zarvel.Game.Tests;

public sealed class SmallScreensTests : IDisposable
{
    readonly TestProgram _menu = new();

    public SmallScreensTests() => _menu.RunToMenu();

    ActivityManager Stack => _menu.Get<ActivityManager>();

    public void Dispose() => _menu.Dispose();

    [Fact]
    public void The_sensitivity_tutorial_has_two_pages_and_no_way_back()
    {
        var (starts, ends) = (new EventLog<SensitivityTutorialStartEvent>(), new EventLog<SensitivityTutorialEndEvent>());
        Stack.Create(SensitivityTutorialActivity.Path);
        // Escape must change nothing: the first page's button is still there to click afterwards,
        // and no end event has come.
        _menu.Tap("Escape");
        _menu.Run(0.5f);
        _menu.Click("Go on");
        Assert.Equal((1, 0), (starts.Count, ends.Count));

        _menu.Click("Got it");
        _menu.Run(0.5f);
        Assert.Single(ends);
    }

    [Fact]
    public void A_watched_advert_adds_a_ticket_and_closes_the_offer()
    {
        var ads = _menu.Get<RewardedAdManager>();
        // The child context overrides the binding for this manager alone, so its adverts come from
        // InstantAd.
        Scenes.Active.Context.Child(context => context.Bind<IRewardedAdController>().To(new InstantAd())).Inject(ads.SceneObject);
        var before = _menu.Get<TicketController>().Balance;
        var offer = Stack.Create<TicketRewardActivity>(TicketRewardActivity.Path);
        offer.SetTicketsToClaim(2);
        _menu.Run(0.5f);
        _menu.Click("Watch");
        _menu.Run(1.5f);
        // The offer was given 2, and its label reads 3 after the advert, while the balance grows
        // by one only.
        Assert.Equal(("3 X", before + 1), (offer._tickets.Text, _menu.Get<TicketController>().Balance));

        _menu.Run(1);
        Assert.False(Stack.HasActivity());
    }

    [Fact]
    public void The_history_counts_a_draw_as_lost()
    {
        _menu.Get<IMatchHistory>().AddMatchResults(2, 2);
        _menu.Get<IMatchHistory>().AddMatchResults(3, 1);
        var history = Stack.Create<MatchHistoryActivity>(MatchHistoryActivity.Path);
        _menu.Step();

        Assert.Matches(@"^1\| <color=green>WON</color> \(3:1\) .+\n2\| <color=red>LOST</color> \(2:2\) .+$", history._historyText.Text);
    }

    [Fact]
    public void A_developer_gives_a_hero_cards_and_takes_them_again()
    {
        Stack.Create(HeroUpgradeSystemDebugActivity.Path);
        _menu.Run(0.5f);
        var row = Scenes.Find<HeroUpgradeSystemDebugItem>()!;
        row.EarnCards(1200);
        Assert.StartsWith("Cards: 1,200/", row._cardsText.Text);
        Assert.StartsWith("Added 1200 cards for ", _menu.Get<UIToastMessage>()._messageLabel.Text);

        _menu.Click(row._reset);
        Assert.StartsWith("Cards: 0/", row._cardsText.Text);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("http://localhost/chat", true)]
    public void A_link_is_offered_only_with_an_address(string url, bool offered)
    {
        Scenes.Active.Add(new Canvas("Links", CanvasOrder.Toast) { Links.ButtonTo(url, "Chat") });
        _menu.Step();
        // Without an address no link can be reached, so nothing is clicked and the log line must
        // be missing.
        TestProgram.Reachable("Chat")?.Click();

        Assert.Equal(offered, _menu.Logged.Contains($"Open URL: {url}"));
    }

    sealed class InstantAd : IRewardedAdController
    {
        public bool IsSupported => true;

        public bool IsLoaded() => true;

        public bool IsLoading() => false;

        public void RequestAd()
        {
        }

        /// <summary>
        /// Pays out inside the call, so the test waits only for the screen itself.
        /// </summary>
        public void ShowAd(Action? onReward) => onReward?.Invoke();
    }
}
