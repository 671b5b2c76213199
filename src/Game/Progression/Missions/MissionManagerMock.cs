/*
 * Stands in for the mission manager without holding any state: queries answer null, commands do
 * nothing, and the events drop their subscribers.
 */
namespace Zarvel.Game.Progression;

/// <summary>For a dedicated server, where nobody has missions.</summary>
public sealed class MissionManagerMock : IMissionManager
{
    /// <summary>
    /// The empty accessors store no delegate, so subscribing never ties a listener's lifetime to
    /// this object.
    /// </summary>
    public event MissionProgressDelegate? OnMissionProgress { add { } remove { } }

    public event MissionDelegate? OnMissionComplete { add { } remove { } }

    public event MissionDelegate? OnMissionClaimed { add { } remove { } }

    public event Action? OnMissionListChange { add { } remove { } }

    /// <summary>
    /// Null rather than an empty list, so callers have to allow for both.
    /// </summary>
    public IReadOnlyList<ActiveMission?>? GetActiveMissions() => null;

    public ActiveMission? GetActiveMission(int slotId) => null;

    public void IncrementProgress(MissionTrigger missionTrigger, int count, WeaponSettingsSO.WeaponType weaponUsed) { }

    public void Claim(int slotId) { }

    public void ResetMatchMissionsProgress() { }

    public void Reset() { }
}
