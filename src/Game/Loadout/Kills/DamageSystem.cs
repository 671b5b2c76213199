namespace Zarvel.Game.Loadout;

/// <summary>Keeps a running total of damage for each player who joins.</summary>
public sealed class DamageSystem : NetworkBusComponent
{
    readonly List<PlayerDamageSystem> _records = [];

    public IReadOnlyList<PlayerDamageSystem> Records => _records;

    [Subscribe]
    public void OnPlayerJoinedGameEvent(PlayerJoinedGameEvent e)
    {
        if (e.PlayerTeamController.Get<PlayerStats>() is { } stats)
            _records.Add(new(stats));
    }

    [Subscribe]
    public void OnPlayerLeftGameEvent(PlayerLeftGameEvent e) =>
        _records.RemoveAll(record => record.PlayerStats.SceneObject == e.PlayerTeamController.SceneObject);
}

/// <summary>The damage that a player dealt in one burst: it falls to zero a second after his last hit.</summary>
public sealed class PlayerDamageSystem(PlayerStats playerStats)
{
    const float BurstSeconds = 1;

    float _secondsLeft;

    public PlayerStats PlayerStats => playerStats;

    public float Total { get; private set; }

    public void OnPlayerDealDamage(float damage)
    {
        Total += damage;
        _secondsLeft = BurstSeconds;
    }

    public void OnUpdate()
    {
        if (_secondsLeft <= 0)
            return;

        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0)
            playerStats.Damage = Total = 0;
    }
}
