namespace Zarvel.Game.Competition;

/// <summary>The source of the player's league.</summary>
public interface ILeagueProvider
{
    /// <summary>The listener runs after every change of the leagues.</summary>
    void AddListener(Action listener);

    /// <summary>None until the leagues are known.</summary>
    UserLeague? GetUserLeague();

    void RemoveListener(Action listener);
}
