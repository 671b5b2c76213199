namespace Zarvel.Game.Loadout;

/// <summary>Holds every player's ledger on the server, by mapped id, so that one who reconnects finds his own again.</summary>
public sealed class KillSystemManager : NetworkComponent, IFrameStep
{
    public required PlayerInventorySO _inventorySettings;
    public required KillSystemSO _settings;

    readonly Dictionary<uint, PlayerServerSystems> _playerSystems = [];
    readonly List<PlayerServerSystems> _playerSystemsList = [];

    /// <summary>What those had earned who were away as the next game began. Whoever had crashed may still come for it.</summary>
    readonly Dictionary<uint, (int Earned, int CoinsPaid)> _ofAbsent = [];

    /// <summary>Those of the game that is over. Whoever comes between two games has begun already, and may have bought something.</summary>
    PlayerServerSystems[] _ofLastGame = [];

    [Inject] GameModeBase _gameMode = null!;
    [Inject] TeamManager _teamManager = null!;

    public IReadOnlyDictionary<uint, PlayerServerSystems> PlayerSystems => _playerSystems;

    /// <summary>In the order in which the players first joined; those who left stay for as long as the teams remember them.</summary>
    public IReadOnlyList<PlayerServerSystems> Ledgers => _playerSystemsList;

    protected override void OnCreated() => _teamManager.Forgotten += RemoveSystem;

    protected override void OnStartServer() => Register(this);

    protected override void OnDestroyed()
    {
        _playerSystemsList.ForEach(ledger => ledger.DeInit());
        UnRegisterIfRegistered(this);
    }

    [Subscribe]
    public void OnServerAuthenticationCompleted(PlayerJoinedTeamEvent e) =>
        UpdateIdentity(e.PlayerTeamController.Get<PlayerRuntimeIdentity>());

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        _ofLastGame = [.. _playerSystemsList];
        foreach (var ledger in _ofLastGame)
            ledger.Data.EndGame();
    }

    /// <summary>Some modes begin their next game in the same scene.</summary>
    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        foreach (var ledger in _ofLastGame)
        {
            if (ledger.Identity.Exists())
                ledger.BeginAnew();
            else
                Close(ledger);
        }

        _ofLastGame = [];
    }

    public void FrameStep()
    {
        foreach (var ledger in _playerSystemsList)
            ledger.OnUpdate();
    }

    public PlayerServerSystems? GetPlayerSystem(uint mappedId) => _playerSystems.GetValueOrDefault(mappedId);

    public void UpdateIdentity(PlayerRuntimeIdentity? identity)
    {
        if (identity is null)
            return;

        if (GetPlayerSystem(identity.MappedNetId) is { } ledger)
            ledger.UpdateIdentity(identity);
        else
            AddNewSystem(identity);
    }

    public void AddNewSystem(PlayerRuntimeIdentity identity)
    {
        _ofAbsent.Remove(identity.MappedNetId, out var before);
        var ledger = new PlayerServerSystems(_playerSystems, _gameMode, _inventorySettings, identity, _settings, before);
        _playerSystems.Add(identity.MappedNetId, ledger);
        _playerSystemsList.Add(ledger);
    }

    void Close(PlayerServerSystems ledger)
    {
        _ofAbsent[ledger.MappedNetId] = (ledger.Data.Earned, ledger.Data.CoinsPaid);
        RemoveSystem(ledger.MappedNetId);
    }

    void RemoveSystem(uint mappedId)
    {
        if (_playerSystems.Remove(mappedId, out var ledger) && _playerSystemsList.Remove(ledger))
            ledger.DeInit();
    }
}
