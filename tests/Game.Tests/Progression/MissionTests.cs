using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class MissionTests : IDisposable
{
    readonly TestGame _game = new();

    public MissionTests()
    {
        _game.RunUntil(() => UserRepresentation.Instance.IsSet);
        Preferences.Delete(MissionManager.MissionsStateKey);
    }

    public void Dispose() => _game.Dispose();

    static Mission Task(string name = "", MissionDuration duration = MissionDuration.OneDay, int goal = 3) => new()
    {
        DisplayedName = name, Trigger = MissionTrigger.Kill, Rarity = MissionRarity.Gold, Duration = duration, MaxProgress = goal,
        IconSpriteRes = "", Description = "", Rewards = new(1500),
    };

    /// <summary>As after a start of the program.</summary>
    MissionManager Start(Mission[] predefined, params Mission[] pool)
    {
        var missions = _game.App.Context.Make<MissionManager>(new MissionListSO(predefined, pool));
        missions.Initialize();
        return missions;
    }

    static IEnumerable<int?> Progress(MissionManager missions) => missions.GetActiveMissions().Select(slot => slot?.CurrentProgress);

    [Fact]
    public void A_claim_pays_once_and_brings_the_next_of_the_pool_which_counts_the_predefined_ones_too()
    {
        var missions = Start([Task("a"), Task("b")], [.. "01234".Select(digit => Task($"{digit}"))]);
        var fame = UserRepresentation.Instance.User.Fame;
        var told = "";
        missions.OnMissionListChange += () => told += missions.GetActiveMission(2)!.Mission.DisplayedName;
        missions.OnMissionClaimed += claimed => told += $"({claimed.Mission.DisplayedName}) ";

        for (var claim = 0; claim < 4; claim++)
        {
            missions.IncrementProgress(MissionTrigger.Kill, 5, WeaponType.All);
            missions.Claim(2);
            missions.Claim(2);
        }

        Assert.Equal("3(2) 4(3) 0(4) 1(0) ", told);
        Assert.Equal(fame + 4 * 1500, UserRepresentation.Instance.User.Fame);
        Assert.Contains(LocalDataStatisticsUpdater.GetStats()!, saved => saved.Stats.Fame == fame + 4 * 1500);
    }

    [Theory]
    [InlineData(WeaponType.All, 1)]
    [InlineData(WeaponType.Glock, 1)]
    [InlineData(WeaponType.M4, 0)]
    [InlineData(WeaponType.NoWeapon, 2)]
    public void A_kill_with_the_pistol_counts_by_the_required_weapon(WeaponType required, int progress)
    {
        var missions = Start([Task() with { RequiredWeapon = required }]);

        missions.IncrementProgress(MissionTrigger.Kill, 1, WeaponType.All);
        missions.IncrementProgress(MissionTrigger.Kill, 1, WeaponType.Glock);
        missions.IncrementProgress(MissionTrigger.Headshot, 1, WeaponType.All);

        Assert.Equal([progress, null, null], Progress(missions));
    }

    [Theory]
    [InlineData(2, 0.9, 2, 2, 0)]
    [InlineData(2, 1.1, 2, 0, 0)]
    [InlineData(5, 8, 3, 3, 3)]
    public void Missions_start_again_when_their_time_or_match_is_over_but_what_is_done_waits(int kills, double daysLater, int weekly, int daily, int oneMatch)
    {
        Mission[] three = [.. Enum.GetValues<MissionDuration>().Select(duration => Task(duration: duration))];
        Start(three).IncrementProgress(MissionTrigger.Kill, kills, WeaponType.All);

        _game.App.UtcNow = _game.App.UtcNow.AddDays(daysLater);
        var missions = Start([]);
        missions.ResetMatchMissionsProgress();

        Assert.Equal([weekly, daily, oneMatch], Progress(missions));
    }

    [Fact]
    public void One_start_with_the_clock_a_year_ahead_does_not_stop_the_missions()
    {
        var now = _game.App.UtcNow;
        _game.App.UtcNow = now.AddYears(1);
        Start([Task(), Task(duration: MissionDuration.OneWeek)]);

        _game.App.UtcNow = now;
        Start([]).IncrementProgress(MissionTrigger.Kill, 2, WeaponType.All);
        _game.App.UtcNow = now.AddDays(1.1);

        Assert.Equal([0, 2, null], Progress(Start([])));
    }

    [Theory]
    [InlineData("{ \"ActiveMissions\": [")]
    [InlineData("{ \"ActiveMissions\": [], \"CreatedMissionCount\": -1 }")]
    public void An_unreadable_state_starts_anew_and_the_saved_one_has_its_keys_in_order(string saved)
    {
        _game.Expect("is unreadable");
        Preferences.Set(MissionManager.MissionsStateKey, saved);

        Start([Task()]);

        Assert.Matches(
            """^\{"ActiveMissions":\[\{"SlotId":0,"Mission":\{"DisplayedName":"","Trigger":0,.*"Rewards":\{"Fame":1500},""" +
            """.*"PermanentUntilComplete":true,"UtcEndTime":"[-\d]+T[\d:.]+","IsComplete":false},null,null],"CreatedMissionCount":1,""",
            Preferences.Get(MissionManager.MissionsStateKey, ""));
    }

    [Fact]
    public void A_state_with_empty_slots_is_read_again()
    {
        Start([Task()]);

        var saved = Preferences.GetJson<MissionsState>(MissionManager.MissionsStateKey, _ => true);

        Assert.Contains(null, saved!.ActiveMissions);
    }
}
