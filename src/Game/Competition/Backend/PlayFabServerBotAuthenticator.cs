namespace Zarvel.Game.Competition;

/// <summary>The backend has no accounts for bots, so nothing binds this.</summary>
public sealed class PlayFabServerBotAuthenticator : IBotAuthenticator
{
    public void AuthenticateBot(string playFabId, Action<bool> callback) => throw new NotImplementedException();

    public void GetBotsData(string groupName, Action<List<User>, bool> callback) => throw new NotImplementedException();
}
