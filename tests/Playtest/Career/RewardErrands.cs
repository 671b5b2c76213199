/*
 * Collects what matches, missions, the fame track and boxes pay, and books it apart from the game.
 * Screens that come up by themselves are handled in Answer, which the day calls while it waits for
 * the menu; what waits behind a menu button is handled in Run. Apart from the match rewards,
 * payments are booked in event handlers that Begin adds to the services of each newly started
 * program. The counters live through all the days, so Report compares totals since the first day.
 */
namespace Zarvel.Playtest;

/// <summary>Looks at what a match has brought.</summary>
sealed class MatchRewardsErrand : Errand
{
    int _seen;

    public override int Order => 0;

    public override bool Answer(CareerDay day)
    {
        // A screen whose button is not reachable yet counts as unanswered, so the day's patience
        // runs on and may end in Escape.
        if (day.Top<MatchRewardsActivity>() is null || TestProgram.Reachable("GoOn") is null)
            return false;

        _seen++;
        // The ad comes before GoOn, which leaves the screen that offers it.
        day.MaybeWatchAd();
        day.Game.Click("GoOn");
        day.Trial.Expect(!day.Game.Get<MatchRewardsTracker>().HasRewards(), "rewards that were shown are not shown again");
        return true;
    }

    /// <summary>A tutorial may put the screen off until the next match.</summary>
    public override void Report(CareerDay day)
    {
        day.Trial.Figure("rewardScreens", _seen);
        // One screen a day is enough: by day 3 at least three in all, whatever the number of
        // matches.
        day.Trial.Expect(_seen >= day.Number, "the rewards of matches are shown");
    }
}

/// <summary>Claims the missions that are complete.</summary>
sealed class MissionErrand : Errand
{
    int _claimed;

    public override int Order => 10;

    /// <summary>Booked by the event, since a tutorial may lead the player to a claim too.</summary>
    public override void Begin(CareerDay day) => day.Game.Get<IMissionManager>().OnMissionClaimed += claimed =>
    {
        _claimed++;
        day.Books.Fame += claimed.Mission.Rewards.Fame;
    };

    public override void Run(CareerDay day)
    {
        var missions = day.Game.Get<IMissionManager>();
        if (missions.ClaimableCount() == 0)
            return;

        day.Game.Click("Missions");
        // Counted anew after each claim, and the wait below ends only when the list is on top
        // again, so that the next click finds its button.
        while (missions.ClaimableCount() > 0)
        {
            day.Game.Click("Claim");
            day.Game.Run(0.6f);

            // Its fame may lift the player in his league, which is shown at once.
            day.AnswerUntil(() => day.Top<MissionListActivity>() is not null && TestProgram.Reachable("Back") is not null);
        }

        day.Game.Click("Back");
    }

    public override void Report(CareerDay day)
    {
        day.Trial.Figure("missionsClaimed", _claimed);
        var slots = day.Game.Get<IMissionManager>().ByDuration();
        Trial.Progress("  " + string.Join(", ", slots.Select(slot => $"{slot.Mission.DisplayedName}: {slot.CurrentProgress}")));
    }
}

/// <summary>Takes what the player has reached on the fame track.</summary>
sealed class FameTrackErrand : Errand
{
    int _taken;

    public override int Order => 20;

    public override void Begin(CareerDay day) => day.Game.Get<FameTimelineManager>().OnRewardUnlockedEvent += (_, reward) =>
    {
        _taken++;
        // The books take coins, cards and skins in the form of a box, so a part that the reward
        // lacks becomes an empty list.
        day.Books.Add(new LootBoxRewardsContainer
        {
            Coins = reward.Coins,
            HeroLoot = reward.HeroLoot is { } cards ? [cards] : [],
            SkinLoot = reward.Skin is { } skin ? [skin] : [],
        });
    };

    /// <summary>The screen scrolls to the first reward that waits, so he comes in anew for each.</summary>
    public override void Run(CareerDay day)
    {
        var track = day.Game.Get<FameTimelineManager>();
        // CanUnlock is asked lazily, for each index only when the loop gets there, after the
        // earlier rewards have been taken.
        foreach (var index in Enumerable.Range(0, track.TimelineItemsOrdered.Count).Where(track.CanUnlock))
        {
            day.Game.Click("FameTrack");
            day.Game.Run(0.7f);
            day.Game.Click($"FameTimelineItem_{index}");
            day.Trial.Expect(track.ItemUnlocked(index), $"a click takes reward {index} of the fame track");
            day.Game.Click("Back");
            day.ReachMenu();
        }
    }

    /// <summary>
    /// On day 7 the plan is 14, so 7 to 28 rewards pass.
    /// </summary>
    public override void Report(CareerDay day) => day.Pace("trackRewards", _taken, 3, 8, 14, 22);
}

/// <summary>Opens every box, and checks that none is lost overnight.</summary>
sealed class LootBoxErrand : Errand
{
    int _added;
    int _opened;
    int _looks;

    public override int Order => 30;

    public override (string Kind, int Count) Treasures => ("looks", _looks);

    public override void Begin(CareerDay day)
    {
        var boxes = day.Game.Get<LootBoxManager>();
        // Both counters come from the days before: with five boxes added and three opened, the new
        // run must start with two.
        day.Trial.Expect(boxes.LootBoxes.Count == _added - _opened, "the boxes that were not opened are still there");
        boxes.OnLootBoxAdded += _ => _added++;
        boxes.OnLootBoxConsumed += (box, adWatched) =>
        {
            _opened++;
            day.Books.Add(box.Rewards);
            if (adWatched)
                day.Books.Add(box.AdRewards);
        };
    }

    public override bool Answer(CareerDay day)
    {
        if (day.Top<LootBoxActivity>() is not { } screen)
            return false;

        // Each call makes one move and the day calls again: a click on the items until an ad is
        // offered, then the ad or Close.
        if (TestProgram.Reachable("WatchAd") is null)
            day.Game.Click(screen._itemsContainer);
        else if (!day.MaybeWatchAd())
            day.Game.Click("Close");
        return true;
    }

    public override void Run(CareerDay day)
    {
        // The click only opens the screen. ReachMenu then lets Answer above empty the box, which
        // ends the loop once none is left.
        while (day.Game.Get<LootBoxManager>().LootBoxesAvailable)
        {
            day.Game.Click("LootBoxes");
            day.ReachMenu();
        }
    }

    public override void Report(CareerDay day)
    {
        day.Trial.Figure("boxesOpened", _opened);
        // Counted from the books, so skins from the fame track and from cups are in it too.
        // Treasures shows the new number only after this.
        day.Trial.Figure("looks", _looks = day.Books.Skins.Count);
    }
}
