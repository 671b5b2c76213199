namespace Zarvel.Game.Loadout;

/// <summary>Shows every client the blast of a mine, which is gone by then itself.</summary>
public sealed class MinesManager : NetworkBusComponent
{
    const float EffectSeconds = 1;

    [Inject] MineSettingsSO _mineSettings = null!;

    [Subscribe]
    public void OnServerMineExploded(ServerMineExplodedEvent e) => SpawnExplosionEffect(e.Position);

    [ToAll]
    void SpawnExplosionEffect(Vector3 position)
    {
        if (Sent(position))
            return;

        var effect = PoolManager.SpawnObject(Resources.Need<Template>(_mineSettings.ExplosionEffect), position, Quaternion.Identity);
        PoolManager.ScheduleRelease(effect, EffectSeconds);
        Sounds.Cue(nameof(ServerMineExplodedEvent), position);
    }
}
