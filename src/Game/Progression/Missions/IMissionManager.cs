namespace Zarvel.Game.Progression;

/// <summary>Hears of a mission's step forward.</summary>
public delegate void MissionProgressDelegate(ActiveMission activeMission, int progressBefore);

/// <summary>Hears what became of a mission.</summary>
public delegate void MissionDelegate(ActiveMission mission);

/// <summary>The player's three mission slots.</summary>
public interface IMissionManager
{
    event MissionProgressDelegate? OnMissionProgress;

    event MissionDelegate? OnMissionComplete;

    /// <summary>With the mission that was claimed; its slot holds the next one by then.</summary>
    event MissionDelegate? OnMissionClaimed;

    event Action? OnMissionListChange;

    IReadOnlyList<ActiveMission?>? GetActiveMissions();

    ActiveMission? GetActiveMission(int slotId);

    void IncrementProgress(MissionTrigger missionTrigger, int count, WeaponSettingsSO.WeaponType weaponUsed);

    /// <summary>Pays a complete mission and fills its slot anew; any other slot stays as it is.</summary>
    void Claim(int slotId);

    /// <summary>Starts the unfinished missions again that must be done within one match.</summary>
    void ResetMatchMissionsProgress();

    /// <summary>For developers: back to the first missions.</summary>
    void Reset();
}

/// <summary>What everybody asks of the slots.</summary>
public static class MissionQueries
{
    /// <summary>The slots that hold a mission, the longest-running first.</summary>
    public static IEnumerable<ActiveMission> ByDuration(this IMissionManager missions) =>
        (missions.GetActiveMissions() ?? []).OfType<ActiveMission>().OrderBy(slot => slot.Mission.Duration);

    public static int ClaimableCount(this IMissionManager missions) => missions.ByDuration().Count(slot => slot.CanClaim());
}
