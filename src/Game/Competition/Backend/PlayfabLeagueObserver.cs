namespace Zarvel.Game.Competition;

/// <summary>The backend keeps no leagues, so nothing binds this.</summary>
public sealed class PlayfabLeagueObserver : ILeagueObserver
{
    public void GetLeagueData(string leagueId, Action<League?, bool> callback) => throw new NotImplementedException();
}
