namespace Zarvel.Game.Combat;

/// <summary>Gives a fighter with the perk one shield at a time, and takes it away when it breaks, he falls or the round ends.</summary>
public sealed class ShieldsManager : NetworkBusComponent
{
    [Inject] ShieldSettingsSO _shieldSettings = null!;

    /// <summary>Empty on clients, whose handlers therefore do nothing.</summary>
    readonly List<Shield> _spawnedShields = [];

    [Subscribe]
    public void OnRequestShield(RequestShieldServerEvent e)
    {
        if (IsServer && ShieldCanBeSpawned(e.ShieldController))
            SpawnShield(e.ShieldController);
    }

    [Subscribe]
    public void OnShieldDestroyed(ShieldDestroyedEvent e)
    {
        // A host keeps a despawned shield for one more frame, in which it can still be broken.
        if (_spawnedShields.Contains(e.Shield))
            DespawnShield(e.Shield);
    }

    /// <summary>The event's victim cannot be used: mines and zones name none, and who has rejoined has another id than his body.</summary>
    [Subscribe]
    public void OnServerPlayerKilled(ServerPlayerKilledEvent e) => DespawnWhere(shield => shield.Owner is { IsAlive: false });

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        if (FindShieldByOwner(e.PlayerTeamController.NetId) is { } shield)
            DespawnShield(shield);
    }

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => DespawnWhere(_ => true);

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => DespawnWhere(_ => true);

    public bool ShieldCanBeSpawned(PlayerShieldController owner) =>
        owner is { HasPerk: true, IsAlive: true } && FindShieldByOwner(owner) is null;

    public Shield? FindShieldByOwner(PlayerShieldController controller) => _spawnedShields.FirstWith(controller, shield => shield.Owner);

    public Shield? FindShieldByOwner(uint netId) => _spawnedShields.FirstWith(netId, shield => shield.Owner!.NetId);

    public void SpawnShield(PlayerShieldController owner)
    {
        if (NotServer())
            return;

        var template = Resources.Need<Template>(_shieldSettings.ShieldTemplate);
        var place = new Pose(owner.SceneObject.Position, Quaternion.Identity);
        var shield = NetworkManager.Spawn(template, place, owner.Connection).Need<Shield>();
        _spawnedShields.Add(shield);
        owner.ServerSetShield(shield);
        shield.Initialize();
    }

    public void DespawnShield(Shield shield)
    {
        if (NotServer())
            return;
        if (!_spawnedShields.Remove(shield))
        {
            Log.Error($"_spawnedShields does not contain shield {shield.SceneObject.Name}");
            return;
        }

        // The body and the shield of one who leaves go with his connection, in either order.
        if (shield.Owner is { SceneObject.IsDoomed: false } owner)
            owner.ServerRemoveShield();
        if (!shield.SceneObject.IsDoomed)
            NetworkManager.Despawn(shield.SceneObject);
    }

    void DespawnWhere(Predicate<Shield> lost)
    {
        while (_spawnedShields.Find(lost) is { } shield)
            DespawnShield(shield);
    }
}
