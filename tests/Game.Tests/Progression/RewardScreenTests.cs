using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class RewardScreenTests
{
    [Fact]
    public void Rewards_wait_for_the_next_start_and_an_advert_fills_only_what_has_room()
    {
        using var keeper = new TestApp();
        WeaponIdentifier[] weapons = [new(GrenadeType.Explosion), new(WeaponType.Glock), new(WeaponType.Rifle)];
        using (var before = new TestGame(folder: keeper.App.Setup.Folder))
        {
            foreach (var (weapon, experience) in weapons.Zip([100, 400, 600]))
                before.Get<WeaponUpgradeSystem>().TryToAddExperience(weapon, experience);
        }

        using var game = new TestProgram(keeper.App.Setup.Folder, change: setup => setup with { DevelopmentBuild = false });
        game.Click("WatchAd");
        game.Run(4.5f);
        Assert.False(Scenes.Find<RewardedAdMockActivity>()!._instantComplete.Active);
        game.Run(4);

        Assert.Equal([200, 600, 600], weapons.Select(weapon => game.Get<WeaponLevelDataService>().Get(weapon).CurrentExp));
        Assert.Equal(
            [("+600", true), ("+600", true), ("+200", false)],
            Scenes.FindAll<UIWeaponExperienceCard>().Select(card => (card._gainText.Text, card._button.Enabled)));
        Assert.False(game.Get<MatchRewardsTracker>().HasRewards());
        Assert.Null(TestProgram.Reachable("WatchAd"));
    }

    [Fact]
    public void Rewards_wait_for_a_screen_that_the_player_opens_instead_of_following_a_hint()
    {
        using var game = new TestProgram();
        game.Get<FirstTimeUserExperience>().SetTutorialShown(TutorialIds.MainMenuPlay, false);
        game.Get<MatchRewardsTracker>().AddEarnedCoins(100);
        game.RunUntil(() => Pupil.Card is not null);

        game.Click("Missions");
        game.Run(20);
        Assert.Null(Scenes.Find<MatchRewardsActivity>());

        game.Tap("Escape");
        game.RunUntil(() => Scenes.Find<MatchRewardsActivity>() is not null);
    }

    [Fact]
    public void A_claimed_row_flips_over_to_the_next_mission_and_the_badge_goes()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Get<IMissionManager>().IncrementProgress(MissionTrigger.Kill, 99, WeaponType.All);
        var badge = Scenes.Find<MissionClaimIndicator>()!._indicator;
        Assert.True(badge.Active);

        game.Click("Missions");
        game.Click("Claim");
        game.Run(0.6f);

        var next = Values.Get<MissionListSO>().GetPredefinedMission(3);
        Assert.Equal(next.DisplayedName, Scenes.Find<MissionListActivity>()!._nameText.Text);
        Assert.Equal(next, Assert.Single(Scenes.FindAll<MissionListItem>(), row => row.IsSelected).ActiveMission!.Mission);
        Assert.Equal("Claimed 100 fame.", game.Get<UIToastMessage>()._messageLabel.Text);
        Assert.False(badge.Active);
    }

    [Fact]
    public void A_finished_mission_whose_day_is_over_keeps_its_claim_while_another_is_claimed()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Get<IMissionManager>().IncrementProgress(MissionTrigger.Kill, 99, WeaponType.All);
        game.Get<IMissionManager>().IncrementProgress(MissionTrigger.WinMatch, 1, WeaponType.All);
        game.Get<IMissionManager>().GetActiveMission(1)!.UtcEndTime = game.App.UtcNow.AddHours(-1);

        game.Click("Missions");
        game.Click("Claim");
        game.Run(0.6f);

        Assert.Single(Scenes.FindAll<MissionListItem>(), row => row._claimButton.Active);
    }

    [Fact]
    public void Every_mission_has_its_icon_its_preview_and_its_keys()
    {
        using var game = new TestGame();
        var list = Values.Get<MissionListSO>();
        Assert.All(list.PredefinedMissions.Concat(list.Missions), mission =>
        {
            Assert.NotNull(IconSet.Current.Find(MissionResourceUtils.LoadIcon(mission.IconSpriteRes)!.Name));
            Assert.NotNull(MissionResourceUtils.LoadPreview(mission.PreviewTemplateRes)!.Make().Get<Renderer>(In.Children, inactive: true));
            Assert.DoesNotContain('{', KeyMap.InText(mission.Description));
        });
    }

    [Fact]
    public void The_fame_track_pays_each_reward_once_and_only_when_it_is_reached()
    {
        using var game = new TestGame();
        game.Expect("already unlocked", "Not enough fame", "Invalid item index: 3");
        game.RunUntil(() => UserRepresentation.Instance.IsSet);
        var fame = game.Get<FameTimelineManager>().GetFame();
        var data = new FameTimelineDataSO { TimelineItems = [new(fame + 1, new(1)), new(1, new(20)), new(fame, new(300))] };
        var paid = 0;

        Assert.Equal([true, true, false, false], Enumerable.Range(0, 4).Select(Start().TryToUnlockItem));
        Assert.False(Start().TryToUnlockItem(1));
        Assert.Equal(320, paid);

        FameTimelineManager Start()
        {
            var track = game.App.Context.Make<FameTimelineManager>(data);
            track.Initialize();
            track.OnRewardUnlockedEvent += (_, reward) => paid += reward.Coins;
            return track;
        }
    }
}
