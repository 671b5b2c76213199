namespace Zarvel.Game.Competition;

/// <summary>Logs bots in with a backend and fetches their profiles.</summary>
public interface IBotAuthenticator
{
    void AuthenticateBot(string playFabId, Action<bool> callback);

    void GetBotsData(string groupName, Action<List<User>, bool> callback);
}
