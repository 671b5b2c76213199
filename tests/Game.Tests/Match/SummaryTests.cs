namespace Zarvel.Game.Tests;

public sealed class SummaryTests : TestGame
{
    readonly EventLog<SummaryPlayerSelectedEvent> _selections;

    public SummaryTests() => _selections = new();

    static SummaryPositionManager Places => Scenes.Find<SummaryPositionManager>()!;

    SummaryPosition Selected => _selections[^1].SelectedPosition;

    [Theory]
    [InlineData(1, 1, true, true, "5 3")]
    [InlineData(2, 1, false, false, "3 5")]
    [InlineData(2, 2, true, true, "3 5")]
    [InlineData(2, 0, true, false, "3 5")]
    public void The_result_is_told_from_the_local_side_and_both_teams_can_be_reached(
        int team, int winner, bool onTop, bool victory, string score)
    {
        this.ShowSummary(team, winner, playersATeam: 5);
        var result = Scenes.Find<UISummaryVictory>()!;
        var own = onTop ? Places.WinnersPositions : Places.LoosersPositions;

        Assert.Same(UserRepresentation.Instance.User, own[1].User);
        Assert.Equal((victory, !victory), (result._victorySign.Active, result._defeatSign.Active));
        Assert.Equal(score, $"{result._localTeam._scoreTexts[0].Text} {result._enemyTeam._scoreTexts[0].Text}");
        Assert.All(Scenes.FindAll<SummaryPosition>(), place => Assert.Equal(own.Contains(place), place.Get<Figure>(In.Children)!.Friendly));
        Assert.All(Scenes.FindAll<SummaryPosition>(),
            place => Assert.Equal(own.Contains(place) ? Theme.BlueHi : Theme.RedHi, place._placetext.Colour));
        Assert.Equal(onTop ? Theme.Red : Theme.Blue, Scenes.Find<UISummaryShowTeamButton>()!._circle.Colour);
        Assert.Empty(LayoutFaults.Find());

        Assert.Empty(LayoutFaults.Find());

        Scenes.Find<UISummaryShowTeamButton>()!._button.Click();
        Assert.Equal((false, true), (Places.WinnersPositions[3]._content.Active, Places.LoosersPositions[3]._content.Active));
        Scenes.Find<UISummaryShowTeamButton>()!._button.Click();
        Assert.Equal(["Winner 0", "Loser 0", "Winner 0"], _selections.Select(e => e.SelectedPosition.SceneObject.Name));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_only_watched_has_neither_won_nor_lost()
    {
        this.ShowSummary(localTeam: 0, winner: 1);
        var result = Scenes.Find<UISummaryVictory>()!;

        Assert.Equal((false, false), (result._victorySign.Active, result._defeatSign.Active));
        Assert.Equal(("5", "3"), (result._localTeam._scoreTexts[0].Text, result._enemyTeam._scoreTexts[0].Text));
        Assert.False(Scenes.Find<UIPlayerStatsSingle>()!._editButton.Active);
    }

    [Fact]
    public void On_the_podium_of_a_guest_everybody_is_the_hero_that_he_played()
    {
        using var network = new RemoteMatch();
        var host = network.Host();
        var guest = network.Join(RemoteMatch.PortOf(host));
        network.RunUntil(() => host.Mode.Phase == GamePhase.Attack && host.Do(() => Scenes.FindAll<PlayerTeamController>()).Count == 8);
        guest.Do(() => guest.Get<GamePlayHeroController>().SelectHero(guest.Get<HeroList>().GetById("montana")!));
        network.Run(1);
        var played = host.Do(() => Scenes.FindAll<PlayerTeamController>().ConvertAll(
            fighter => Entry(fighter.Identity.UserIdentity!, fighter.TeamId == 2, fighter)));

        host.Do(() => host.Mode.DebugWin(2));
        network.RunUntil(() => guest.Do(() => Scenes.Find<SummaryPosition>()?.User is not null), seconds: 60);

        using var _ = guest.App.Use();
        var shown = Scenes.FindAll<SummaryPosition>().ConvertAll(place => Entry(place.User!, place.WinnersPosition, place));
        Assert.Equal(played.Order(), shown.Order());
        Assert.Contains((UserRepresentation.Instance.User.Id, true, "montana"), shown);
        Assert.True(Scenes.Find<UISummaryVictory>()!._victorySign.Active);
        Assert.Empty(network.Errors);

        static (string? UserId, bool Won, string Hero) Entry(User user, bool won, Component aboveModel) =>
            (user.Id, won, aboveModel.Get<PlayerModelContainer>(In.Children)!.SceneObject.Name);
    }

    [Fact]
    public void A_tap_selects_a_fighter_but_no_empty_place_and_Enter_leads_to_the_menu()
    {
        this.ShowSummary(localTeam: 1, winner: 1, playersATeam: 3);
        var avatars = new UIStatsAvatars { _localPlayerAvatar = new(null), _otherPlayerAvatar = new(null) };
        Scenes.Active.Context.Inject(avatars);
        Scenes.Active.Add(avatars);
        Tap(Places.WinnersPositions[2]);
        Tap(Places.WinnersPositions[3]);
        Assert.Same(Places.WinnersPositions[2], Selected);
        Assert.Same(Selected.Get<VirtualCamera>(In.Children), Camera.Main!.Driver);
        Assert.Equal<Sprite?>(Get<AvatarListSO>().GetSprite(Selected.User!.AvatarId), avatars._otherPlayerAvatar.Sprite);

        Controls.Set("Enter", true);
        RunUntil(() => Scenes.IsLoaded(ScenePaths.Client));
        Assert.Empty(Errors);

        void Tap(SummaryPosition place)
        {
            var pixel = Camera.Main!.ToScreen(place.SceneObject.Position + Vector3.Up).XY;
            Controls.Point(0, pixel, down: true);
            Step();
            Controls.Point(0, pixel, down: false);
            Run(1);
        }
    }
}
