namespace Zarvel.Game.Combat;

/// <summary>Shows the effect of each explosion for as long as its kind says.</summary>
public sealed class GranadeEffectsManager : BusComponent
{
    [Subscribe]
    public void OnLocalGranadeExplosion(LocalGranadeExplosionEvent e) => Show(e.Settings, e.Position);

    // A dedicated server has no client to be told, but its bots must not see through smoke either.
    [Subscribe]
    public void OnServerGrenadeExplosion(ServerGrenadeExplosionEvent e)
    {
        if (!NetworkManager.IsClient)
            Show(e.Granade.Settings, e.Granade.SceneObject.Position);
    }

    static void Show(GranadeSO kind, Vector3 position)
    {
        if (kind.ExplosionEffect is not { } name)
            return;

        var effect = PoolManager.SpawnObject(Resources.Need<Template>(name), position, Quaternion.Identity);
        PoolManager.ScheduleRelease(effect, kind.ReleaseTimer);
    }
}
