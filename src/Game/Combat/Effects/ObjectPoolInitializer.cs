namespace Zarvel.Game.Combat;

/// <summary>Fills the pools of tracers, hit markers and blasts before the first shot needs them.</summary>
public sealed class ObjectPoolInitializer : Component
{
    const int Tracers = 20;
    const int HitMarkers = 10;
    const int Blasts = 10;

    /// <summary>So many copies of the template of that name.</summary>
    public readonly record struct PoolData(string Template, int AllocationCount);

    public required PoolData[] _pool;

    [Inject] WeaponsListSO _weaponsList = null!;
    [Inject] GrenadeListSO _grenadeList = null!;

    protected override void OnCreated()
    {
        // Weapons share tracers and markers, and a pool is warmed only once.
        var warmed = new HashSet<string>();
        foreach (var entry in _pool)
            Warm(entry.Template, entry.AllocationCount);
        foreach (var weapon in _weaponsList.Weapons)
        {
            Warm(weapon.BulletTemplate, Tracers);
            Warm(weapon.UIBulletTemplate, HitMarkers);
        }

        foreach (var grenade in _grenadeList.Grenades)
            Warm(grenade.ExplosionEffect, Blasts);

        void Warm(string? name, int count)
        {
            if (name != null && warmed.Add(name) && Resources.Load<Template>(name) is { } template)
                PoolManager.WarmPool(template, count);
        }
    }
}
