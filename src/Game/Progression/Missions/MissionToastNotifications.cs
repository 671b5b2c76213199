/*
 * Between Initialize and Dispose, turns each claim that the mission manager announces into a toast
 * with the fame from that mission's rewards.
 */
namespace Zarvel.Game.Progression;

/// <summary>Tells the player what a claimed mission has paid.</summary>
public sealed class MissionToastNotifications(IMissionManager missionManager, UIToastMessage toast) : IInitialize, IDisposable
{
    public void Initialize() => missionManager.OnMissionClaimed += OnMissionClaimed;

    public void Dispose() => missionManager.OnMissionClaimed -= OnMissionClaimed;

    void OnMissionClaimed(ActiveMission claimed) =>
        toast.Show($"Claimed {StringFormat.FormatWithCommas(claimed.Mission.Rewards.Fame)} fame.");
}
