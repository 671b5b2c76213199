namespace Zarvel.Game.Match;

/// <summary>The mode of the onboarding yard: a line of zones without a match. The tutorial alone moves the player.</summary>
public sealed class TutorialYardModeManager : YardModeManager
{
    public override void OnPlayerJoinedTeamShopRequest(PlayerJoinedTeamEvent e)
    {
    }

    protected override void StartGame()
    {
    }

    protected override void RespawnHeroesAtStartPositions()
    {
    }

    protected override void ServerStep()
    {
    }

    protected override void RespawnAtClosestPosition(PlayerTeamController player, bool instant)
    {
    }
}
