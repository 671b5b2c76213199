/*
 * Counts kills and deaths from match events and raises OnChange after each one counted. Nothing
 * counts until the local player's controller is initialised, because killer and victim are
 * compared with its identity.
 */
namespace Zarvel.Game.Bots;

/// <summary>Counts the enemies that the local player has felled in this match, and those that have felled him.</summary>
public sealed class KillDeathRatioTracker(TeamManager teamManager) : BusService
{
    PlayerRuntimeIdentity? _localPlayerIdentity;

    public event Action? OnChange;

    public int TotalKills { get; private set; }
    public int TotalDeaths { get; private set; }
    public float KillDeathRatio => GetKillDeathRatio(TotalKills, TotalDeaths);

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitializedEvent(LocalPlayerTeamControllerInitializedEvent e) =>
        _localPlayerIdentity = e.LocalPlayerTeamController.Get<PlayerRuntimeIdentity>();

    [Subscribe]
    public void OnPlayerKilledEvent(PlayerKilledEvent e)
    {
        // Suicides and kills within a team leave both counters alone.
        if (_localPlayerIdentity is null || e.KillerNetId == e.VictimNetId || teamManager.IsSameTeam(e.KillerNetId, e.VictimNetId))
            return;

        if (e.KillerNetId == _localPlayerIdentity.MappedNetId)
            PlayerKilled();
        else if (e.VictimNetId == _localPlayerIdentity.MappedNetId)
            PlayerDied();
    }

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        // OnChange stays silent here, so LastMatchKillDeathRatioTracker does not overwrite its
        // saved ratio with an empty count.
        if (e.BeginsGame)
            (TotalKills, TotalDeaths) = (0, 0);
    }

    /// <summary>
    /// No deaths count as one, which avoids a division by zero: 5 kills give 5 with either 0 or 1
    /// deaths.
    /// </summary>
    public static float GetKillDeathRatio(int kills, int deaths) => (float)kills / Math.Max(1, deaths);

    void PlayerKilled()
    {
        TotalKills++;
        OnChange?.Invoke();
    }

    void PlayerDied()
    {
        TotalDeaths++;
        OnChange?.Invoke();
    }
}
