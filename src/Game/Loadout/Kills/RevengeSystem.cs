namespace Zarvel.Game.Loadout;

/// <summary>Swears revenge on an enemy who keeps killing the player; their next kill of each other settles it.</summary>
public sealed class RevengeSystem(PlayerServerSystems playerSystem) : PlayerServerStateBase(playerSystem)
{
    const uint Nobody = 0;

    readonly List<uint> _issuedRevenges = [];
    readonly List<uint> _receivedRevenges = [];
    uint _lastKillerMappedId = Nobody;
    int _sameKillerDeaths;
    int _deaths;

    [Subscribe]
    public void OnServerPlayerKilledEvent(ServerPlayerKilledEvent e)
    {
        if (IsOwn(e.VictimNetId) && IsEnemy(e.KillerNetId))
            OnKilledBy(e.KillerNetId);
        else if (KilledAnEnemy(e) && _issuedRevenges.Contains(e.VictimNetId))
            TakeRevenge(e.VictimNetId);
    }

    [Subscribe]
    public void OnServerRevengeIssuedEvent(ServerRevengeIssuedEvent e)
    {
        if (IsOwn(e.Receiver))
            _receivedRevenges.Add(e.Issuer);
    }

    [Subscribe]
    public void OnServerRevengeResolvedEvent(ServerRevengeResolvedEvent e)
    {
        if (!IsOwn(e.Receiver))
            return;

        if (e.Result == RevengeResult.Prevented)
            Data.Stats.RevengesPrevented++;
        _receivedRevenges.Remove(e.Issuer);
    }

    public override void ResetData()
    {
        _issuedRevenges.Clear();
        _receivedRevenges.Clear();
        (_lastKillerMappedId, _sameKillerDeaths, _deaths) = (Nobody, 0, 0);
    }

    void OnKilledBy(uint killer)
    {
        if (_issuedRevenges.Contains(killer))
        {
            Resolve(killer, RevengeResult.Prevented);
            (_lastKillerMappedId, _sameKillerDeaths) = (Nobody, 0);
            return;
        }

        _sameKillerDeaths = _lastKillerMappedId == Nobody || _lastKillerMappedId == killer ? _sameKillerDeaths + 1 : 0;
        _lastKillerMappedId = killer;
        _deaths++;
        if (_deaths <= Settings.DeathsRequiredForRevenge || _sameKillerDeaths < Settings.KillsFromOnePlayerRequired)
            return;

        _issuedRevenges.Add(killer);
        Post(new ServerRevengeIssuedEvent(PlayerSystem.MappedNetId, killer));
        (_lastKillerMappedId, _sameKillerDeaths, _deaths) = (Nobody, 0, 0);
    }

    void TakeRevenge(uint victim)
    {
        Data.Stats.RevengesSucceded++;

        Data.AddBonus(Settings.RevengeMoneyReward);
        Data.AddFame(Settings.RevengeFameReward);
        Resolve(victim, RevengeResult.Succeded);
    }

    void Resolve(uint receiver, RevengeResult result)
    {
        _issuedRevenges.Remove(receiver);
        Post(new ServerRevengeResolvedEvent(PlayerSystem.MappedNetId, receiver, result));
    }
}
