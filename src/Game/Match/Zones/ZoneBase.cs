namespace Zarvel.Game.Match;

/// <summary>An area that teams fight over. Only the server changes its owner.</summary>
public abstract class ZoneBase : NetworkComponent
{
    [Synced(nameof(SyncOwnership))] public PlayerTeamController.Ownership Ownership { get; protected set => Set(ref field, value); }

    public PillarBase? Pillar { get; init; }

    public virtual void ServerTakeover(PlayerTeamController.Ownership ownership)
    {
        if (NotServer()) return;
        SyncOwnership(Ownership, ownership);
    }

    public abstract bool CheckIfInZone(Vector3 position);

    public virtual PlayerSpawnPoint? GetSpawnPoint(PlayerTeamController.Ownership team) => null;

    public virtual float GetTimeToRespawn(PlayerTeamController.Ownership team) => 0;

    /// <summary>What a team's fighters earn here.</summary>
    public virtual EconomyDamageSO? GetEconomySettings(PlayerTeamController.Ownership ownership) => null;

    protected virtual void SyncOwnership(PlayerTeamController.Ownership oldValue, PlayerTeamController.Ownership newValue)
    {
        Ownership = newValue;
        OnOwnershipChanged();
        Post(new ZoneOwnershipChangedEvent(this));
    }

    protected virtual void OnOwnershipChanged()
    {
    }
}
