/*
 * Fills the match summary from a single event: first the blue team's zone nodes, then the red
 * team's, all under one parent, and last the banner. The banner goes by team id, with 1 as blue,
 * and not by the local player's side.
 */
namespace Zarvel.Game.Hud;

/// <summary>The winner's banner over one node for each zone that a team has held.</summary>
public sealed class UIWinnerSign : BusComponent
{
    public required Panel _teamBlueBanner, _teamRedBanner;
    public required Template<Panel> _zoneNodeTemplate;
    public required Widget _zoneParent;
    public required Colour _blueTeamZoneColor, _redTeamZoneColor;

    [Subscribe]
    public void OnSummaryWinnerSet(SummaryWinnerSet e)
    {
        SpawnZoneNodes(_blueTeamZoneColor, e.BlueTeamZones);
        SpawnZoneNodes(_redTeamZoneColor, e.RedTeamZones);
        (e.WinnerTeamId == 1 ? _teamBlueBanner : _teamRedBanner).Active = true;
    }

    public void SpawnZoneNodes(Colour color, int zonesCount)
    {
        // A count of zero creates no node.
        for (var i = 0; i < zonesCount; i++)
            _zoneNodeTemplate.Create(_zoneParent.SceneObject).Colour = color;
    }
}
