namespace Zarvel.Game.Competition;

/// <summary>The backend keeps no leagues, so nothing binds this: both start modes use <see cref="SimulationManager"/>.</summary>
public sealed class PlayfabLeagueProvider : ILeagueProvider
{
    public void AddListener(Action listener) => throw new NotImplementedException();

    public UserLeague? GetUserLeague() => throw new NotImplementedException();

    public void RemoveListener(Action listener) => throw new NotImplementedException();
}
