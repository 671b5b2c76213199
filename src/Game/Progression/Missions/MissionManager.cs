namespace Zarvel.Game.Progression;

/// <summary>Keeps the three slots filled, counts what matches report, and pays fame for what is claimed.</summary>
public sealed class MissionManager(MissionListSO missionList, LocalDataStatisticsUpdater statistics, UserRepresentation user)
    : IMissionManager, IInitialize
{
    public const string MissionsStateKey = "MissionsStateKey";

    const int SlotCount = 3;

    MissionsState _state = new();

    public event MissionProgressDelegate? OnMissionProgress;

    public event MissionDelegate? OnMissionComplete;

    public event MissionDelegate? OnMissionClaimed;

    public event Action? OnMissionListChange;

    List<ActiveMission?> Slots => _state.ActiveMissions;

    public void Initialize()
    {
        _state = Load();
        UpdateMissions();
    }

    public IReadOnlyList<ActiveMission?> GetActiveMissions() => Slots;

    public ActiveMission? GetActiveMission(int slotId) => Slots.Find(slot => slot?.SlotId == slotId);

    public void IncrementProgress(MissionTrigger missionTrigger, int count, WeaponSettingsSO.WeaponType weaponUsed)
    {
        for (var i = 0; i < Slots.Count; i++)
        {
            if (Slots[i] is { } slot && slot.Mission.Counts(missionTrigger, weaponUsed))
                IncrementProgress(slot, count);
        }
    }

    public void Claim(int slotId)
    {
        if (GetActiveMission(slotId) is not { } slot || !slot.CanClaim())
            return;

        _state.CompleteMissionCount++;
        slot.SetClaimed();
        GiveRewards(slot);
        UpdateMissions();
        Save(_state);
        OnMissionClaimed?.Invoke(slot);
        Report(AnalyticsEvent.MissionClaim, slot.Mission);
    }

    public void ResetMatchMissionsProgress()
    {
        foreach (var slot in Slots)
        {
            if (slot is { Mission.Duration: MissionDuration.OneMatch, IsComplete: false })
                RestartActiveMission(slot);
        }
    }

    public void Reset()
    {
        _state = new();
        UpdateMissions();
        Save(_state);
    }

    void IncrementProgress(ActiveMission activeMission, int count)
    {
        if (count < 1 || activeMission.IsComplete)
            return;

        var progressBefore = activeMission.CurrentProgress;
        activeMission.IncrementProgress(count);
        Save(_state);
        OnMissionProgress?.Invoke(activeMission, progressBefore);
        if (!activeMission.IsComplete)
            return;

        OnMissionComplete?.Invoke(activeMission);
        Report(AnalyticsEvent.MissionComplete, activeMission.Mission);
    }

    void GiveRewards(ActiveMission activeMission)
    {
        var fame = activeMission.Mission.Rewards.Fame;
        if (fame < 1)
            return;

        // The league hears the event, ranks the player anew and saves the statistics.
        statistics.UpdateStats(user.User.Id!, new Stats { Fame = fame }, combineExisitng: true);
        Post(new OnRewardClaimedEvent());
        Analytics.FameAccrual(fame, "Missions", purchased: false);
    }

    void UpdateMissions()
    {
        while (Slots.Count < SlotCount)
            Slots.Add(null);
        Slots.RemoveRange(0, Slots.Count - SlotCount);

        var changed = false;
        for (var index = 0; index < SlotCount; index++)
            changed |= Renew(index);
        if (!changed)
            return;

        Save(_state);
        OnMissionListChange?.Invoke();
    }

    /// <summary>Tells whether the slot needed it.</summary>
    bool Renew(int index)
    {
        var running = Slots[index] is { Mission: not null, IsClaimed: false } slot ? slot : null;

        // What is done waits for its claim, however long.
        if (running is { IsComplete: true })
            return false;
        if (running?.IsOutdated(App.Current.UtcNow) == false)
            return PullBackDistantEnd(running);

        if (running is { PermanentUntilComplete: true })
            RestartActiveMission(running);
        else
            Slots[index] = CreateActiveMission(index);
        return true;
    }

    /// <summary>One start with the clock set far ahead would otherwise keep the mission until that date.</summary>
    static bool PullBackDistantEnd(ActiveMission running)
    {
        var latest = GetEndTime(running.Mission.Duration);
        if (running.UtcEndTime <= latest)
            return false;

        running.UtcEndTime = latest;
        return true;
    }

    ActiveMission? CreateActiveMission(int slotId)
    {
        if (missionList.After(_state.CreatedMissionCount) is not { } mission)
            return null;

        _state.CreatedMissionCount++;
        return new() { SlotId = slotId, Mission = mission, UtcEndTime = GetEndTime(mission.Duration), PermanentUntilComplete = true };
    }

    static void RestartActiveMission(ActiveMission activeMission)
    {
        if (!activeMission.PermanentUntilComplete)
            Log.Error("We should restart only permanent missions!");

        activeMission.UtcEndTime = GetEndTime(activeMission.Mission.Duration);
        activeMission.CurrentProgress = 0;
    }

    static DateTime GetEndTime(MissionDuration missionDuration) => App.Current.UtcNow.AddDays(missionDuration switch
    {
        MissionDuration.OneWeek => 7,
        MissionDuration.OneDay => 1,
        MissionDuration.OneMatch => 0,
        _ => throw new ArgumentOutOfRangeException(nameof(missionDuration)),
    });

    static MissionsState Load() => Preferences.GetJson<MissionsState>(MissionsStateKey, MakesSense) ?? new();

    static bool MakesSense(MissionsState state) => state.CreatedMissionCount >= 0 && state.ActiveMissions.OfType<ActiveMission>()
        .All(slot => Enum.IsDefined(slot.Mission.Duration) && (ulong)slot.UtcEndTimeTicks <= (ulong)DateTime.MaxValue.Ticks);

    static void Save(MissionsState state)
    {
        Preferences.Set(MissionsStateKey, Json.WriteWithDerived(state));
        Preferences.Flush();
    }

    static void Report(string name, Mission mission) => Analytics.Event(name, new Dictionary<string, object?>
    {
        ["Trigger"] = mission.Trigger.ToString(),
        ["Rarity"] = mission.Rarity.ToString(),
        ["Duration"] = mission.Duration.ToString(),
    });
}
