namespace Zarvel.Game.Loadout;

/// <summary>A player's match statistics as every peer sees them. The server's ledger keeps the fame up to date.</summary>
public sealed class PlayerStats : NetworkComponent
{
    [Synced(nameof(SyncKills))] public int Kills { get; set => Set(ref field, value); }
    [Synced(nameof(SyncDeaths))] public int Deaths { get; set => Set(ref field, value); }
    [Synced(nameof(SyncHeadshots))] public int Headshots { get; set => Set(ref field, value); }
    [Synced(nameof(SyncFame))] public int Fame { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncCurrentFame))] public int Currentfame { get; set => Set(ref field, value); }
    [Synced(nameof(SyncMvpStatus))] public bool IsMvp { get; set => Set(ref field, value); }
    [Synced(nameof(SyncMvpCount))] public int MvpCount { get; set => Set(ref field, value); }
    [Synced(nameof(SyncMvpKilled))] public int MvpKilled { get; set => Set(ref field, value); }
    [Synced(nameof(SyncRevengesSucceded))] public int RevengesSucceded { get; set => Set(ref field, value); }
    [Synced(nameof(SyncRevengesPrevented))] public int RevengesPrevented { get; set => Set(ref field, value); }
    [Synced(nameof(SyncDamage))] public float Damage { get; set => Set(ref field, value); }
    [Synced(nameof(SyncDamageRewards))] public int DamageRewards { get; set => Set(ref field, value); }

    /// <summary>He did not only stand about in this match.</summary>
    [Synced] public bool TookPart { get; set => Set(ref field, value); }

    protected override void OnStarted() => SyncData();

    /// <summary>The server's entry and the variable's hook. A change comes back here as the hook, so the owner hears of it once.</summary>
    public void SyncFame(int oldValue, int newValue)
    {
        if (Fame != newValue)
            Fame = newValue;
        else if (HasAuthority)
            Post(new LocalPlayerFameUpdatedEvent(oldValue, Fame));
    }

    /// <summary>Tells the owner his present fame, which his display has not heard of yet.</summary>
    public void SyncData() => SyncFame(Fame, Fame);

    public void SyncKills(int oldValue, int newValue) => Kills = newValue;
    public void SyncDeaths(int oldValue, int newValue) => Deaths = newValue;
    public void SyncHeadshots(int oldValue, int newValue) => Headshots = newValue;
    public void SyncCurrentFame(int oldValue, int newValue) => Currentfame = newValue;
    public void SyncMvpStatus(bool oldValue, bool newValue) => IsMvp = newValue;
    public void SyncMvpCount(int oldValue, int newValue) => MvpCount = newValue;
    public void SyncMvpKilled(int oldValue, int newValue) => MvpKilled = newValue;
    public void SyncRevengesSucceded(int oldValue, int newValue) => RevengesSucceded = newValue;
    public void SyncRevengesPrevented(int oldValue, int newValue) => RevengesPrevented = newValue;
    public void SyncDamage(float oldValue, float newValue) => Damage = newValue;
    public void SyncDamageRewards(int oldValue, int newValue) => DamageRewards = newValue;
}
