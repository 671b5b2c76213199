namespace Zarvel.Game.Loadout;

/// <summary>Pays a fighter what the zones of his team pay out, and the fame of holding them.</summary>
public sealed class ZoneEarnMoneyService : IDisposable
{
    readonly PlayerStateData _stats;
    readonly float _famePerMoney;

    public ZoneEarnMoneyService(PlayerStateData stats, float famePerMoney)
    {
        (_stats, _famePerMoney) = (stats, famePerMoney);
        Register(this);
    }

    [Subscribe]
    public void OnServerPlayerZoneEarnMoneyEvent(ServerPlayerZoneEarnMoneyEvent e)
    {
        // The ledger of somebody who has left waits for his return.
        if (_stats.TeamId != (int)e.Team || !_stats.PlayerStats.Exists())
            return;

        _stats.AddMoney(e.Money);
        _stats.AddFame((int)(e.Money * _famePerMoney));
    }

    public void Dispose() => UnRegister(this);
}
