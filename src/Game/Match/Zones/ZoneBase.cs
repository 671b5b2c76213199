namespace Zarvel.Game.Match;

/// <summary>An area that teams fight over. Only the server changes its owner.</summary>
public abstract class ZoneBase : NetworkComponent
{
    [Synced(nameof(SyncOwnership))] public Ownership Ownership { get; protected set => Set(ref field, value); }

    public PillarBase? Pillar { get; init; }

    /// <summary>Its owner in the scene, until the server says otherwise.</summary>
    public Ownership PlacedOwnership { init => Ownership = value; }

    public virtual void ServerTakeover(Ownership ownership)
    {
        if (NotServer())
            return;
        SyncOwnership(Ownership, ownership);
    }

    public abstract bool CheckIfInZone(Vector3 position);

    public virtual PlayerSpawnPoint? GetSpawnPoint(Ownership team) => null;

    public virtual float GetTimeToRespawn(Ownership team) => 0;

    /// <summary>What a team's fighters earn here.</summary>
    public virtual EconomyDamageSO? GetEconomySettings(Ownership ownership) => null;

    protected virtual void SyncOwnership(Ownership oldValue, Ownership newValue)
    {
        Ownership = newValue;
        OnOwnershipChanged();
        Post(new ZoneOwnershipChangedEvent(this));
    }

    protected virtual void OnOwnershipChanged()
    {
    }
}
