namespace Zarvel.Content;

/// <summary>The main menu's interface: profile and purse on top, places to go on the left, league and Play on the right.</summary>
public static class MenuScreen
{
    const float Margin = Theme.MenuMargin;

    static readonly ButtonStyle AreaButton = Theme.QuietButton with
    {
        Rest = Theme.GlassStrip,
        Disabled = Theme.GlassStrip with { A = Theme.Ink9.WithAlpha(0.6f), B = Theme.Ink9.WithAlpha(0.5f) },
    };

    static ScreenTexts Texts => ScreenTexts.Of(ScenePaths.Client);

    public static Canvas Create()
    {
        var ownMode = App.Current.Context.Get<GameLauncher>().PlaysWithFriends ? "FriendsMode" : "Mode";
        var modeLine = new Label(Theme.Strong.Sized(22).Coloured(Theme.Mid).Haloed(), Texts[ownMode], At.BottomRight(Margin, 168));
        var overMenu = new Widget(At.Fill());
        var menu = new Canvas("Menu", CanvasOrder.Menu)
        {
            new Widget(At.Fill())
            {
                Shades(),
                Profile(overMenu),
                new Row(12, At.TopRight(Margin, 46))
                {
                    Purse(),
                    Kit.IconButton(Icons.Gear).Named("Settings").As(out var settings),
                    Kit.IconButton(Icons.Power).Named("Quit").As(out var quit),
                },
                new Column(6, At.Left(Margin, 392, y: 10))
                {
                    Area("Heroes", Icons.Person).As(out var heroes),
                    Area("Weapons", Icons.Ammo).As(out var weapons),
                    Area("Missions", Icons.Target).As(out var missions),
                    Area("Perks", Icons.Bolt).As(out var perks),
                    Area("FameTrack", Icons.Track).As(out var fameTrack),
                    Area("Training", Icons.Learn).As(out var training),
                },
                LootBoxButton().As(out var lootBoxes),
                RankingCard.Create(ownOnly: [modeLine], out var ranking),
                modeLine,
                BigButton(Kit.Main(Texts["Play"], Icons.Play, 112)).Named("Play").Identified("PlayButton").As(out var play),
                BigButton(new Button(Theme.QuietButton with { Text = Theme.H2 }, Texts["BackToBase"], Icons.Home))
                    .Named("BackToBase")
                    .As(out var backToBase),
            }.As(out var main),
            overMenu,
            new CanvasGroupMultiVisibility { _canvasGroup = main }.As(out var visibility),
            new MainClientController
            {
                _mainUIVisibility = visibility, _rankingUI = ranking, _playButton = play, _backToBaseButton = backToBase,
                _settingsButton = settings, _heroesButton = heroes, _weaponsButton = weapons,
                _missionsButton = missions, _perkStoreButton = perks, _fameTimelineButton = fameTrack, _onboardingButton = training,
                _hasCommunityChat = Links.CommunityChat.Length > 0,
            }.As(out var controller),
        };
        heroes.Add(new UIHeroesButtonIndicator { _indicator = BadgeOn(heroes, out var heroCount), _countText = heroCount });
        weapons.Add(new ArmoryUnlockIndicator { _indicator = BadgeOn(weapons, out var upgradeCount), _countText = upgradeCount });
        perks.Add(new PerkClaimIndicator { _indicatorGameObject = BadgeOn(perks, out var perkCount), _perksWeCanAffordText = perkCount });
        fameTrack.Add(new UIFameTimelineButtonIndicator { _indicator = BadgeOn(fameTrack, out var rewardCount), _countText = rewardCount });
        missions.Add(new MissionClaimIndicator { _indicator = BadgeOn(missions, out var missionCount), _countText = missionCount });
        menu.SceneObject.Add(MenuLootBoxes.Create(lootBoxes, BadgeOn(lootBoxes, out var boxCount), boxCount));
        ranking.OnVisibleRankChanged += (_, _) => modeLine.Text = Texts[ranking.IsShowingTournament() ? "CupMode" : ownMode];
        quit.Clicked += controller.Quit;
        main.Add(new Widget(At.Centre(360, 700, x: 90, y: -10)).Identified("CharacterPreview"));
        return menu;
    }

    static Panel BadgeOn(Button area, out Label count) => area.SceneObject.Add(Kit.Badge(out count).Placed(At.Right(28, h: 28)).Hidden());

    /// <summary>Darkens the room under the text.</summary>
    static Panel[] Shades()
    {
        var (shade, clear) = (Theme.Ink9.WithAlpha(0.7f), Theme.Ink9.WithAlpha(0));
        return
        [
            new(new Look(shade, clear, Shading.Right), At.FillLeft(560)),
            new(new Look(clear, shade, Shading.Right), At.FillRight(560)),
            new(new Look(shade, clear), At.FillTop(180)),
        ];
    }

    static Row Profile(Widget avatarPanelParent) => new(18, At.TopLeft(Margin, 40))
    {
        new Button(Theme.CardButton with { Rest = Theme.Raised.Edge(Theme.Volt, 2.5f) }, at: At.Sized(96, 96))
        {
            Kit.Avatar(88).As(out var avatar),
            new UIProfileButton { _profileImage = avatar, _avatarPanelParent = avatarPanelParent },
        }.Named("Avatar"),
        new Column(2, cross: Side.Start)
        {
            new Button(ButtonStyle.Bare with { Hover = Theme.Well })
            {
                new Label(Theme.H1.Sized(40)) { new UIPlayerNameText() },
                new Icon(Icons.Pencil, 22, Theme.Low),
                new UIChangePlayerNameButton(),
            }.Named("Name").Identified("NameButton").With(name => (name.Flow, name.Cross, name.Gap) = (Flow.Row, Side.Centre, 14)),
            new Row(10)
            {
                new Label(Theme.H3.Sized(22).Coloured(Theme.Volt)).As(out var league),
                Kit.Pips(RankingCard.SubLeagues, out var pips),
                new UILeagueBadge { _leagueNameText = league, _progress = pips },
            },
        },
    };

    internal static Row Purse()
    {
        var purse = new Row(8, pad: new(0, 0, 20, 0))
        {
            Kit.Chip(Icons.Coin, Theme.Volt, out var coins),
            Kit.Chip(Icons.ThumbUp, Theme.Hi, out var fame),
            Kit.Chip(Icons.Ticket, Theme.Cyan, out var tickets),
        };
        coins.Named("Coins").Add(new UICoinsText());
        fame.Named("Fame").Add(new UIFameText());
        tickets.Named("Tickets").Add(new TicketsIndicator { _ticketsCount = tickets });
        return purse;
    }

    static Button LootBoxButton() => Area("LootBoxes", Icons.Crate, unavailable: "NoLootBox")
        .Placed(At.BottomLeft(Margin, 48, 330, 76))
        .With(button => button.Style = AreaButton with { Rest = AreaButton.Rest.Edge(Theme.Volt, 2.5f) });

    static Button Area(string name, Sprite icon, string? unavailable = null) => new Button(AreaButton, at: At.Sized(h: 76))
    {
        new Icon(icon, 32, Theme.Volt, At.Left(30)).As(out var picture),
        new Label(Theme.H2.Sized(32), Texts[name], At.Left(84, y: 13)).As(out var title),
        new Label(Theme.Small, Texts["Notes"][name], At.Left(84, y: -18)).As(out var note),
    }.Named(name).Identified($"{name}Button").With(button =>
    {
        if (unavailable is not null)
            button.Add(new UIAvailabilityNote { _note = note, _unavailableText = Texts[unavailable], _dimmed = [picture, title, note] });
    });

    static Button BigButton(Button button) => button.Placed(At.BottomRight(Margin, 48, RankingCard.Width, 112));
}
