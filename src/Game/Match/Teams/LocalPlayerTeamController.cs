namespace Zarvel.Game.Match;

// SHELL(lead)
public class LocalPlayerTeamController : PlayerTeamController
{
    public static int LocalPlayerSceneObjectId => 0;
}
