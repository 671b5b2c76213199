/*
 * Checks how the saved bot difficulty follows a player's results, how a won round shifts the bots'
 * skill, how teams grow, and how match history and bot selection cope with unreadable data. What
 * lasts from one match to the next is kept in `Preferences`, so the tests write their starting
 * state there, drive the code with posted events or direct calls to its handlers, and read the
 * stored or live values afterwards.
 */
namespace Zarvel.Game.Tests;

public sealed class DifficultyTests
{
    static void Kill(PlayerTeamController killer, PlayerTeamController victim) =>
        Post(new ServerPlayerKilledEvent(killer.TeamId, killer.Identity.MappedNetId, victim.Identity.MappedNetId, false));

    /// <summary>
    /// In the story, K is a bot killed by the player, D his death by a bot, B a kill among bots and O the start of overtime.
    /// </summary>
    [Theory]
    [InlineData(null, null, "", 5)]
    [InlineData(1, null, "D", 3)]
    [InlineData(60, null, "KKKK", 49)]
    [InlineData(20, 2.25f, "", 22)]
    [InlineData(20, 2.75f, "", 24)]
    [InlineData(18, null, "DKDK", 18)]
    [InlineData(30, null, "K", 30)]
    [InlineData(30, null, "KK", 31)]
    [InlineData(30, null, "KKKK", 33)]
    [InlineData(30, null, "KDKB", 29)]
    [InlineData(20, null, "OKKD", 20)]
    public void The_saved_difficulty_follows_the_players_results(int? saved, float? lastRatio, string story, int expected)
    {
        // The callback runs before the match starts, so the match finds these values already
        // stored. A null leaves its key absent, which is how the first case arrives at 5.
        using var yard = new BotYard(before: () =>
        {
            if (saved is { } value)
                Preferences.Set(GameplayBotsDifficultyManager.DifficultySaveKey, value);
            if (lastRatio is { } ratio)
                Preferences.Set(LastMatchKillDeathRatioTracker.LastMatchKillDeathRatioSaveKey, ratio);
        });
        var manager = yard.Get<GameplayBotsDifficultyManager>();
        // From 30, one kill changes nothing, two give 31 and four give 33. A saved 60 ends at 49
        // despite four kills.
        foreach (var happening in story)
        {
            if (happening == 'O')
                manager.OnOverTimeStartedEvent(default);
            else
                Kill(happening switch { 'K' => yard.Player, 'D' => yard.Enemy, _ => yard.Ally },
                happening == 'D' ? yard.Player : yard.Enemy);
        }
        manager.OnServerMatchEndedEvent(default);

        // The fallback of -1 is no expected result, so a key that was never saved fails the test.
        Assert.Equal(expected, Preferences.Get(GameplayBotsDifficultyManager.DifficultySaveKey, -1));
        // Once overtime has begun the live difficulty reads 0, while the saved 20 stays as it was
        // despite the later kills and death.
        Assert.Equal(story.Contains('O') ? 0 : expected, manager.Difficulty);
    }

    [Theory]
    [InlineData(MatchType.League, true)]
    [InlineData(MatchType.None, false)]
    public void The_easy_bots_of_the_training_make_the_next_match_harder_only_the_first_time(MatchType type, bool counts)
    {
        // Both cases have the same kill and the same end, so the match type alone decides whether
        // the two keys are written.
        using var match = new TestMatch(new MatchPlan
        {
            Bots = false, BeforeStart = launch => launch.MatchMetadata = new() { MatchType = type, FakeGame = true },
        });
        var bot = match.SpawnIdleBot(2);
        Post(new PlayerKilledEvent { KillerNetId = match.Player.Identity.MappedNetId, VictimNetId = bot.Identity.MappedNetId });
        match.Get<GameplayBotsDifficultyManager>().OnServerMatchEndedEvent(default);

        string[] kept = [GameplayBotsDifficultyManager.DifficultySaveKey, LastMatchKillDeathRatioTracker.LastMatchKillDeathRatioSaveKey];
        Assert.All(kept, key => Assert.Equal(counts, Preferences.Has(key)));
    }

    [Fact]
    public void A_won_round_makes_the_enemies_better_and_the_allies_worse()
    {
        using var yard = new BotYard();
        var presets = yard.Get<BotsDifficultySettingsSO>().SkillPresets.ToList();
        // Skill is the index of a bot's preset in the settings list, so the shifts of +3 and -2
        // count places in that list.
        var before = (Enemy: Skill(yard.Enemy), Ally: Skill(yard.Ally));
        // Team 1 is the default team of the yard, which makes this a win for the side of `Ally`.
        var won = new RoundEndedEvent { WinnerTeamId = 1, RoundEndReason = RoundEndReason.Score };
        yard.Get<GameplayBotsDifficultyManager>().OnRoundEndedEvent(won);

        Assert.Equal((before.Enemy + 3, before.Ally - 2), (Skill(yard.Enemy), Skill(yard.Ally)));

        int Skill(PlayerTeamController bot) => presets.IndexOf(bot.SceneObject.Need<BotParameters>().SkillPreset);
    }

    /// <summary>
    /// The expected size is the configured size plus the steps: 2 with 2 steps gives 4. A team of 4
    /// gains no step even after two wins by 3:0, and a draw leaves the steps alone.
    /// </summary>
    [Theory]
    [InlineData(2, 0, "3:1 4:2", 3, 1)]
    [InlineData(2, 0, "3:1 2:0", 2, 0)]
    [InlineData(2, 1, "0:3 3:0 3:0 3:0 3:0", 4, 2)]
    [InlineData(3, 1, "3:3", 4, 1)]
    [InlineData(4, 0, "3:0 3:0", 4, 0)]
    public void Small_teams_grow_after_clear_wins(int size, int steps, string results, int expectedSize, int expectedSteps)
    {
        using var game = new TestApp();
        // Each result goes through a new `MatchHistory`, and the adjuster gets yet another, so the
        // results must persist between instances. Scores are read as single digits at positions 0
        // and 2.
        foreach (var result in results.Split(' '))
            new MatchHistory().AddMatchResults(result[0] - '0', result[2] - '0');
        var adjuster = new BotDifficultyAdjuster(new MatchHistory()) { DifficultyIncreaseCount = steps };

        var adjusted = adjuster.Adjust(new LeagueGameSettings { PlayerCountPerTeam = size }).PlayerCountPerTeam;
        Assert.Equal((expectedSize, expectedSteps), (adjusted, adjuster.DifficultyIncreaseCount));
    }

    /// <summary>
    /// In the first case the two stored wins survive and the new match makes three. In the others
    /// only the new match counts.
    /// </summary>
    [Theory]
    [InlineData("{\"TotalWon\": 2, \"Entries\": null}", 3)]
    [InlineData("null", 1)]
    [InlineData("""{"Entries":[{"UtcDateTimeTicks":-1,"Points":1}]}""", 1)]
    [InlineData("{\"TotalWon\": ", 1)]
    public void A_damaged_history_goes_on_with_what_is_left(string stored, int matches)
    {
        using var game = new TestApp();
        game.Expect("is unreadable");
        Preferences.Set(MatchHistory.MatchHistoryStateKey, stored);
        new MatchHistory().AddMatchResults(2, 2);

        var state = new MatchHistory().State;
        // The added 2:2 is a draw, and it counts as lost. The latest entry must be that match.
        Assert.Equal((matches, 1, false), (state.TotalMatches, state.TotalLost, state.Entries.MaxBy(entry => entry.UtcDateTime)!.Won));
    }

    [Fact]
    public void No_two_fighters_look_alike_two_matches_in_a_row_share_no_bot_and_the_seats_are_always_filled()
    {
        using var game = new TestGame();
        game.Expect("is unreadable");
        // The user has to be set before the avatars are compared, because the player's own is
        // among the nine.
        game.RunUntil(() => UserRepresentation.Instance.IsSet);
        var selector = game.Get<IBotSelector>();
        Preferences.Set(LocalBotProfileSelector.LastProfilesSelected, "not JSON");

        var first = selector.SelectProfilesForGame(8);
        Assert.Equal(9, first.Append(UserRepresentation.Instance.User).DistinctBy(user => user.AvatarId).Count());
        selector.BlockProfiles([.. first]);
        // With the first eight blocked, the next eight must be others, which makes 16 different
        // ids.
        Assert.Equal(16, first.Concat(selector.SelectProfilesForGame(8)).DistinctBy(user => user.Id).Count());

        // Blocking everything this call returns must not leave seats empty: eight different
        // profiles are still expected.
        selector.BlockProfiles([.. game.Get<LocalBotProfileManager>().GetProfilesWithout(null)]);
        Assert.Equal(8, selector.SelectProfilesForGame(8).DistinctBy(user => user.Id).Count());
    }
}
