namespace Zarvel.Game.Loadout;

/// <summary>
/// The server's accounts by player object. The money that buys and is shown is not this, but that of the kill systems' ledger.
/// </summary>
public sealed class SafeManager : NetworkBusComponent
{
    public required PlayerInventorySO InventorySettings { private get; init; }

    readonly Dictionary<uint, PlayerEconomyState> _playerEconomyStates = [];

    /// <summary>By network id.</summary>
    public IReadOnlyDictionary<uint, PlayerEconomyState> PlayerEconomyStates => _playerEconomyStates;

    [Subscribe]
    public void OnPlayerJoinedTeamEvent(PlayerJoinedTeamEvent e)
    {
        if (!IsServer)
            return;

        var player = e.PlayerTeamController;
        if (_playerEconomyStates.TryGetValue(player.NetId, out var account))
            account.UpdatePlayerIdentity(player, InventorySettings);
        else
            _playerEconomyStates[player.NetId] = new PlayerEconomyState(player, InventorySettings);
    }

    /// <summary>Who comes back has a new object, so nobody would ever ask for the old account.</summary>
    [Subscribe]
    public void OnPlayerLeftGameEvent(PlayerLeftGameEvent e) => _playerEconomyStates.Remove(e.PlayerTeamController.NetId);

    /// <summary>Any client may ask, but only for a player of its own.</summary>
    [Command(AnyClient = true)]
    public void RemoveMoneyRequest(uint netId, int money)
    {
        if (Sent(netId, money))
            return;

        if (_playerEconomyStates.TryGetValue(netId, out var account) && account.TeamController.Connection == Sender)
            account.TryToRemoveMoney(money);
    }
}
