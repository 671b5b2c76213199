namespace Zarvel.Game.Competition;

/// <summary>Fetches a league by its id; the callback also learns whether that succeeded.</summary>
public interface ILeagueObserver
{
    void GetLeagueData(string leagueId, Action<League?, bool> callback);
}
