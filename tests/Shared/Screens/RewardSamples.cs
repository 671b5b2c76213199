/*
 * Supplies showings of the match rewards, loot boxes, blueprints, missions and fame track. Most
 * Prepare steps reach the wanted state through the game's own services, by earning, making
 * progress, claiming and unlocking, so the screens then read it from there. The loot boxes are
 * instead given their contents in Fill, once the screen is open. Prepared progress stays for later
 * samples, which is why the untouched mission list comes before the claimable one and the low fame
 * before the high one.
 */
using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Testing;

/// <summary>What the screens of rewards, missions and the fame track are shown with.</summary>
public static class RewardSamples
{
    public static IEnumerable<ScreenSample> All =>
    [
        new(MatchRewardsActivity.Path) { Prepare = EarnInAMatch, Seconds = 2 },
        Box("hero", Full()),
        Box("skin", new() { SkinLoot = [Look] }),
        Box("offer", new()),
        new(BlueprintsActivity.Path)
        {
            Prepare = game => game.Get<LootBoxManager>().AddLootBox(new()),
            Fill = screen => screen.Need<UILootBox>().CreateCardViews([new("M4", "Anihilator", "Weapons/M4", 11_400, 600, 12_000)]),
            Seconds = 4,
        },
        new(MissionListActivity.Path, "new"),
        new(MissionListActivity.Path, "claim") { Prepare = Fight },
        new(MissionListActivity.Path, "last") { Prepare = FinishTheLastMission },
        new(FameTimelineActivity.Path, "start") { Prepare = game => Become(game, fame: 2_000, taken: 2) },
        new(FameTimelineActivity.Path, "end") { Prepare = game => Become(game, fame: 9_999_999, taken: 53) },
    ];

    static SkinLoot Look => new() { SkinIdentifier = new("skiim", "summit") };

    static LootBoxRewardsContainer Full() => new()
    {
        HeroLoot = [new("montana", HeroRarity.Common, 120), new("vesper", HeroRarity.Rare, 5)], Coins = 12_500, TournamentTickets = 2,
    };

    /// <summary>
    /// Only the main rewards differ between the variants; the rewards for an ad are the full set in
    /// each.
    /// </summary>
    static ScreenSample Box(string variant, LootBoxRewardsContainer rewards) => new(LootBoxActivity.Path, variant)
    {
        Fill = screen =>
            screen.Need<LootBoxActivity>().Initialize(new() { Rarity = LootBoxRarity.Gold, Rewards = rewards, AdRewards = Full() }),
    };

    static void EarnInAMatch(TestGame game)
    {
        game.Get<MatchRewardsTracker>().AddEarnedFame(1_234);
        game.Get<MatchRewardsTracker>().AddEarnedCoins(12_345);
        var weapons = game.Get<WeaponLevelDataService>().Data.WeaponLevels.Keys;
        // Takes the first two weapons and the last one, with 600, 400 and 200 experience. The
        // array is filled before the loop starts, so the keys are not being enumerated while the
        // weapon data changes.
        foreach (var (place, weapon) in weapons.Take(2).Concat(weapons.TakeLast(1)).ToArray().Index())
            game.Get<WeaponUpgradeSystem>().TryToAddExperience(weapon, 600 - 200 * place);
    }

    static void Fight(TestGame game)
    {
        game.Get<IMissionManager>().IncrementProgress(MissionTrigger.Kill, 2, WeaponType.All);
        game.Get<IMissionManager>().IncrementProgress(MissionTrigger.SlideFromMovement, 99, WeaponType.All);
    }

    /// <summary>Whoever adds a mission below all others sees it as the one that is selected.</summary>
    static void FinishTheLastMission(TestGame game)
    {
        var (missions, last) = (game.Get<IMissionManager>(), Values.Get<MissionListSO>().Missions[^1]);
        // Works through the list by finishing and claiming whatever is active until the last
        // mission turns up in a slot. This depends on claimed slots being filled with further
        // missions.
        while (!missions.ByDuration().Any(IsLast))
        {
            foreach (var slot in missions.ByDuration().ToArray())
                Finish(slot.Mission);
            ClaimOthers();
        }

        // The last mission is finished but left unclaimed, while the slots around it are claimed.
        Finish(last);
        ClaimOthers();

        // Adds the mission's whole maximum at once, so its earlier progress need not be known.
        // Progress is addressed by trigger and weapon, not by slot.
        void Finish(Mission mission) => missions.IncrementProgress(mission.Trigger, mission.MaxProgress, mission.RequiredWeapon);

        void ClaimOthers()
        {
            // Copied to an array first, because claiming changes the slots that are being listed.
            foreach (var slot in missions.ByDuration().Where(slot => !IsLast(slot)).ToArray())
                missions.Claim(slot.SlotId);
        }

        bool IsLast(ActiveMission slot) => slot.Mission == last;
    }

    static void Become(TestGame game, int fame, int taken)
    {
        game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new Stats { Fame = fame }, false);
        var track = game.Get<FameTimelineManager>();
        // The fame has to be set before this. Where is lazy, so each index is tested just before
        // its own unlocking, with the earlier ones already taken. A count of 53 tries indexes 0 to
        // 52.
        foreach (var index in Enumerable.Range(0, taken).Where(track.CanUnlock))
            track.TryToUnlockItem(index);
    }
}
