namespace Zarvel.Game.Loadout;

/// <summary>The perks that a fighter carries, decided on the server and known to every peer.</summary>
public sealed class PerkManager : NetworkComponent
{
    const Perk NoPerks = 0;

    static readonly Perk AllPerks = Enum.GetValues<Perk>().Aggregate((all, perk) => all | perk);

    public required PerkManagerSO PerkSettings { private get; init; }

    [Inject(ForOwner = true)] readonly GamePlayItemStateController _unlocks = null!;

    /// <summary>What the player has picked since he opened the shop, of what every hero of his may carry.</summary>
    Perk? _picked;

    [Synced(nameof(SyncPerksPoints))] public int PerkPoints { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncPerk))] public Perk EquippedPerks { get; private set => Set(ref field, value); }

    /// <summary>What the fighter does by a key with his perk, if he carries a single one that has an ability.</summary>
    public IPerkAbility? Ability => SceneObject.GetAll<IPerkAbility>().Find(ability => ability.Perk == EquippedPerks);

    protected override void OnStartAuthority()
    {
        CmdInitData();
        Register(this);
    }

    protected override void OnStopAuthority() => UnRegister(this);

    [Subscribe]
    public void OnEquipRequest(LocalEquipPerkRequestEvent e)
    {
        _picked = _unlocks.IsUnlocked($"{e.PerkToEquipp}") ? e.PerkToEquipp : null;
        CmdEquipPerk(e.PerkToEquipp);
    }

    [Subscribe]
    public void OnHeroSelectionClosed(HeroSelectionClosedEvent e) => _picked = null;

    public PerkSO? GetPerkData(Perk perk) => PerkSettings.GetPerkData(perk);

    /// <summary>A new hero brings his own perk, but the one picked beside him is what the player meant.</summary>
    public void EquipOfHero(Perk perk) => EquipRequest(_picked ?? perk);

    /// <summary>Replaces the whole set, on the server or from the owning client.</summary>
    public void EquipRequest(Perk perk)
    {
        if (IsServer)
            ServerEquipPerk(perk);
        else
            CmdEquipPerk(perk);
    }

    /// <summary>Replaces the whole set; the owner sees it empty in between.</summary>
    public void ServerEquipPerk(Perk perk)
    {
        TryUnequippPerpks();
        TryEquipPerk(perk);
    }

    public void TryEquipPerk(Perk perk) => SetPerks(EquippedPerks | perk);

    public void TryUnequippPerpks() => SetPerks(NoPerks);

    public void SyncPerk(Perk oldValue, Perk newValue)
    {
        EquippedPerks = newValue;
        if (HasAuthority)
            Post(new LocalEquippedPerkUpdatedEvent(EquippedPerks));
    }

    void SyncPerksPoints(int oldValue, int newValue) => PerkPoints = newValue;

    [Command]
    void CmdInitData()
    {
        if (Sent())
            return;

        SetPerks(PerkSettings.InitialPerk);
    }

    [Command]
    void CmdEquipPerk(Perk perk)
    {
        if (Sent(perk))
            return;

        if (AllPerks.Has(perk))
            ServerEquipPerk(perk);
    }

    void SetPerks(Perk perks) => SyncPerk(EquippedPerks, perks);
}
