namespace Zarvel.Game.Match;

// SHELL(lead)
public class TeamManager : NetworkComponent
{
    public PlayerTeamController? GetPlayer(uint playerNetId) => null;
}
