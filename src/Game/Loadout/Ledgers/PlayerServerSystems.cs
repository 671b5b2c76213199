namespace Zarvel.Game.Loadout;

/// <summary>One player's ledger on the server, with the scoring systems that write into it. It outlives his fighter.</summary>
public sealed class PlayerServerSystems
{
    /// <summary>What showing up for a match is worth.</summary>
    public const int StartFame = 100;

    readonly Dictionary<uint, PlayerServerSystems> _playerSystems;
    readonly int _startMoney;
    readonly ZoneEarnMoneyService _zoneMoneyService;
    readonly PlayerServerStateBase[] _systems;

    public PlayerServerSystems(
        Dictionary<uint, PlayerServerSystems> playerSystems,
        GameModeBase gameMode,
        PlayerInventorySO inventorySettings,
        PlayerRuntimeIdentity identity,
        KillSystemSO settings,
        (int Earned, int CoinsPaid) before)
    {
        _playerSystems = playerSystems;
        GameMode = gameMode;
        Identity = identity;
        Settings = settings;
        _startMoney = inventorySettings.StartMoney;
        Data = new(before.Earned) { CoinsPaid = before.CoinsPaid };
        Data.BeginAnew(_startMoney);
        _zoneMoneyService = new(Data, settings.ZoneFamePerMoney);
        Register(this);
        _systems =
        [
            new MultKillSystem(this),
            new KillSpreeSystem(this),
            new RevengeSystem(this),
            new HeadShotHunterSystem(this),
            new KillCounterSystem(this),
            new DamageRewardService(this, gameMode),
            new AccuracyService(this),
            new ParticipationSystem(this),
        ];
        UpdateIdentity(identity);
        Data.AddFame(StartFame);
    }

    public PlayerRuntimeIdentity Identity { get; private set; }
    public PlayerStateData Data { get; }
    public GameModeBase GameMode { get; }
    public KillSystemSO Settings { get; }
    public uint MappedNetId { get; private set; }
    public string? UserId => Data.User.Id;

    /// <summary>Also when they have left since.</summary>
    public bool HasEnemies
    {
        get
        {
            foreach (var (_, other) in _playerSystems)
            {
                if (other.Data.TeamId != Data.TeamId)
                    return true;
            }

            return false;
        }
    }

    [Subscribe]
    public void OnAddMoneyEvent(AddMoneyEvent e)
    {
        if (e.MappedId == MappedNetId)
            Data.AddMoney(e.Money);
    }

    [Subscribe]
    public void OnAddFameEvent(AddFameEvent e)
    {
        if (e.MappedId == MappedNetId)
            Data.AddFame(e.Fame);
    }

    [Subscribe]
    public void OnSpendMoneyEvent(SpendMoneyEvent e)
    {
        if (e.MappedNetId == MappedNetId)
            Data.RemoveMoney(e.Money);
    }

    [Subscribe]
    public void OnCoinsPaidEvent(CoinsPaidEvent e)
    {
        if (e.MappedNetId == MappedNetId)
            Data.CoinsPaid = Math.Max(Data.CoinsPaid, Math.Min(e.ForCoins, Data.ForCoins));
    }

    /// <summary>Another player's ledger, if he has one.</summary>
    public PlayerServerSystems? GetPlayerSystem(uint mappedId) => _playerSystems.GetValueOrDefault(mappedId);

    /// <summary>Ties the ledger to the fighter that the player has now, who inherits its money and fame.</summary>
    public void UpdateIdentity(PlayerRuntimeIdentity identity)
    {
        Identity = identity;
        MappedNetId = identity.MappedNetId;
        Data.User = identity.UserIdentity ?? Data.User;
        Data.TeamId = identity.SceneObject.Need<PlayerTeamController>().TeamId;
        Data.MoneyManager = identity.Get<PlayerMoneyManager>();
        Data.MoneyManager?.PaidBeforeJoining = Data.CoinsPaid;
        Data.PlayerStats = identity.Get<PlayerStats>();
        Data.PerkManager = identity.Get<PerkManager>();
        Data.HeroClass = identity.Get<BaseHeroClassController>();
        Data.SyncMoney();
        Data.PlayerStats?.SyncFame(Data.PlayerStats.Fame, Data.Stats.Fame);
        Data.PlayerStats?.TookPart = Data.TookPart;
    }

    /// <summary>For the next game in the same scene: he has done, earned and bought nothing yet.</summary>
    public void BeginAnew()
    {
        ResetData();
        Data.BeginAnew(_startMoney);
        Data.AddFame(StartFame);
        Identity.Get<Inventory>()?.BeginAnew();
        Identity.SceneObject.Need<PlayerVitals>().LoseBoughtArmor();
    }

    public void OnUpdate()
    {
        foreach (var system in _systems)
            system.OnUpdate();
    }

    public void ResetData()
    {
        foreach (var system in _systems)
            system.ResetData();
    }

    public void DeInit()
    {
        foreach (var system in _systems)
            system.DeInit();
        _zoneMoneyService.Dispose();
        UnRegister(this);
    }
}
