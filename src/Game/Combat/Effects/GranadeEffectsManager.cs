namespace Zarvel.Game.Combat;

/// <summary>Shows the effect of each explosion for as long as its kind says.</summary>
public sealed class GranadeEffectsManager : BusComponent
{
    [Subscribe]
    public void OnLocalGranadeExplosion(LocalGranadeExplosionEvent e)
    {
        if (e.Settings.ExplosionEffect is not { } name)
            return;

        var effect = PoolManager.SpawnObject(Resources.Need<Template>(name), e.Position, Quaternion.Identity);
        PoolManager.ScheduleRelease(effect, e.Settings.ReleaseTimer);
    }
}
