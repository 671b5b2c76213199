namespace Zarvel.Game.Progression;

/// <summary>Counts the missions that are complete and not claimed.</summary>
public sealed class MissionClaimIndicator : UIButtonIndicator
{
    [Inject] IMissionManager _missionManager = null!;

    protected override int Count => _missionManager.ClaimableCount();

    protected override void OnCreated()
    {
        _missionManager.OnMissionListChange += Refresh;
        _missionManager.OnMissionComplete += OnMissionComplete;
    }

    protected override void OnDestroyed()
    {
        _missionManager.OnMissionListChange -= Refresh;
        _missionManager.OnMissionComplete -= OnMissionComplete;
    }

    void OnMissionComplete(ActiveMission mission) => Refresh();
}
