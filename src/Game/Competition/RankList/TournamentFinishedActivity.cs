namespace Zarvel.Game.Competition;

/// <summary>Shows a player who ended a tournament among the first three his prize. The prize is his already.</summary>
public sealed class TournamentFinishedActivity : Component
{
    public const string Path = "UI/Activities/TournamentFinishedActivity";

    public required UIPrize _prize;
    public required LeagueRankListItem _rankListItem;

    public void Initialize(TournamentPrize? reward, PlayerRankingData playerRanking)
    {
        _rankListItem.SetAlone(playerRanking);
        _prize.SceneObject.Active = reward is not null;
        if (reward is not null)
            _prize.SetRewards(reward);
    }
}
