namespace Zarvel.Game.Hud;

/// <summary>How many of each team are alive, for whoever posts that.</summary>
public sealed class UITeamDisplay : BusComponent
{
    public required Label _team1Count, _team2Count;

    [Subscribe]
    public void OnAliveTeamStatusUpdated(AliveTeamStatusUpdated e)
    {
        _team1Count.Set(e.Team1Count);
        _team2Count.Set(e.Team2Count);
    }
}
