namespace Zarvel.Game.Menus;

/// <summary>A mission's row that is only looked at.</summary>
public sealed class UIMissionsListItem : MissionRow
{
    public required Widget _completeImage;

    protected override void ShowState(ActiveMission mission) => _completeImage.Active = mission.IsComplete;
}
