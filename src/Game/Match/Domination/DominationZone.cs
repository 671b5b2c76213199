namespace Zarvel.Game.Match;

/// <summary>A part of a domination arena. It keeps the owner that the scene gives it, whose fighters come back there.</summary>
public sealed class DominationZone : ZoneBase
{
    public List<DominationObject> RedDominationObjects { get; } = [];
    public List<DominationObject> BlueDominationObjects { get; } = [];
    public DominationPillar? DominationPillar => Pillar as DominationPillar;
    public DominationSettingsSO? Settings { get; private set; }
    public bool MapcameraOn { get; init; }

    SpawnPointRota SpawnPoints => field ??= new(SceneObject);

    public void SetDominationSettings(DominationSettingsSO settings) => Settings = settings;

    /// <summary>It has no extent, so nobody is hurt in it and no scenery belongs to it.</summary>
    public override bool CheckIfInZone(Vector3 position) => false;

    public void AddToZoneIfCan(DominationObject dominationObject)
    {
    }

    public void ResetData()
    {
        RedDominationObjects.Clear();
        BlueDominationObjects.Clear();
    }

    public override PlayerSpawnPoint? GetSpawnPoint(Ownership team) => SpawnPoints.Next(team);

    public override float GetTimeToRespawn(Ownership team) => SpawnPoints.First(team)?.TimeToRespawn ?? 0;

    protected override void SyncOwnership(Ownership oldValue, Ownership newValue)
    {
        base.SyncOwnership(oldValue, newValue);
        var (owners, others) = Ownership == Ownership.Team1
            ? (BlueDominationObjects, RedDominationObjects)
            : (RedDominationObjects, BlueDominationObjects);
        foreach (var thing in others.Where(thing => thing.ApplyZoneColor && thing.Ownership != Ownership))
            thing.SetOwnership(Ownership.Neutral);
        foreach (var thing in owners.Where(thing => thing.ApplyZoneColor))
            thing.SetOwnership(Ownership);
    }
}
