namespace Zarvel.Game.Loadout;

/// <summary>Pays a fighter what the zones of his team pay out.</summary>
public sealed class ZoneEarnMoneyService : IDisposable
{
    readonly PlayerStateData _stats;

    public ZoneEarnMoneyService(PlayerStateData stats)
    {
        _stats = stats;
        Register(this);
    }

    [Subscribe]
    public void OnServerPlayerZoneEarnMoneyEvent(ServerPlayerZoneEarnMoneyEvent e)
    {
        if (_stats.TeamId == (int)e.Team)
            _stats.AddMoney(e.Money);
    }

    public void Dispose() => UnRegister(this);
}
