namespace Zarvel.Game.Loadout;

/// <summary>A fighter's match money as every peer sees it. The server's ledger is the truth and sets it after each change.</summary>
public sealed class PlayerMoneyManager : NetworkComponent
{
    /// <summary>
    /// How much of <see cref="ForCoins"/> had become his coins already when he came back to this match. Keep it first: the hooks of those
    /// below may pay him.
    /// </summary>
    [Synced] public int PaidBeforeJoining { get; set => Set(ref field, value); }

    /// <summary>What of his pay in this match becomes coins by now, spent or not.</summary>
    [Synced(nameof(SyncForCoins))] public int ForCoins { get; set => Set(ref field, value); }

    [Synced(nameof(SyncMoney))] public int Money { get; private set => Set(ref field, value); }

    protected override void OnStarted() => SyncMoney(0, Money);

    public void SyncMoney(int oldValue, int newValue)
    {
        Money = newValue;
        if (HasAuthority)
            Post(new LocalMoneyUpdatedEvent(Money));
    }

    /// <summary>His profile has the coins for so much. Only his client knows: his game may crash just before it pays them.</summary>
    [Command]
    public void CmdCoinsPaid(int forCoins)
    {
        if (Sent(forCoins))
            return;
        Post(new CoinsPaidEvent(forCoins, Get<PlayerRuntimeIdentity>()!.MappedNetId));
    }

    /// <summary>At a game's end it grows without his money, and his profile has to hear of it.</summary>
    void SyncForCoins(int oldValue, int newValue) => SyncMoney(Money, Money);

    /// <summary>How a bot pays. The ledger does not hear of it, so its next change overwrites the result.</summary>
    public void SpendMoney(int money)
    {
        if (NotServer())
            return;

        SyncMoney(0, Money - money);
    }
}
