namespace Zarvel.Game.Loadout;

/// <summary>A player's match statistics as every peer sees them. The server's ledger keeps the fame up to date.</summary>
public sealed class PlayerStats : NetworkComponent
{
    [Synced] public int Kills { get; set => Set(ref field, value); }
    [Synced] public int Deaths { get; set => Set(ref field, value); }
    [Synced] public int Headshots { get; set => Set(ref field, value); }
    [Synced(nameof(AnnounceFame))] public int Fame { get; private set => Set(ref field, value); }
    [Synced] public int Currentfame { get; set => Set(ref field, value); }
    [Synced] public bool IsMvp { get; set => Set(ref field, value); }
    [Synced] public int MvpCount { get; set => Set(ref field, value); }
    [Synced] public int MvpKilled { get; set => Set(ref field, value); }
    [Synced] public int RevengesSucceded { get; set => Set(ref field, value); }
    [Synced] public int RevengesPrevented { get; set => Set(ref field, value); }
    [Synced] public float Damage { get; set => Set(ref field, value); }
    [Synced] public int DamageRewards { get; set => Set(ref field, value); }

    protected override void OnStarted() => SyncData();

    /// <summary>The server's entry. The owner hears of the change once, through the variable's hook.</summary>
    public void SyncFame(int fame) => Fame = fame;

    /// <summary>Tells the owner his present fame, which his display has not heard of yet.</summary>
    public void SyncData() => AnnounceFame(Fame, Fame);

    void AnnounceFame(int oldValue, int newValue)
    {
        if (HasAuthority)
            Post(new LocalPlayerFameUpdatedEvent(oldValue, newValue));
    }
}
