namespace Zarvel.Game.Combat;

/// <summary>Leaves a hole where a shot struck the arena, and keeps only the newest ones.</summary>
public sealed class BulletHoleManager : BusComponent
{
    const float SurfaceReach = 0.03f;

    public required int _maxBulletCount;
    public required Template _bulletHole;

    /// <summary>What can carry a hole. On a fighter, crate or shield it would soon hang in the air, so they get sparks.</summary>
    public required LayerMask _surfaces;

    public required string _bodyHitEffect;

    readonly Queue<SceneObject> _bullets = [];

    [Subscribe]
    public void OnBulletHitRegistered(BulletHitRegisteredEvent e)
    {
        if (!Physics.Touches(e.HitPosition, SurfaceReach, _surfaces))
        {
            Effects.Play(_bodyHitEffect, e.HitPosition, e.Hitnormal);
            return;
        }

        if (_bullets.Count >= _maxBulletCount)
            PoolManager.ReleaseObject(_bullets.Dequeue());
        _bullets.Enqueue(PoolManager.SpawnObject(_bulletHole, e.HitPosition, Quaternion.LookRotation(e.Hitnormal)));
    }

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e)
    {
        while (_bullets.TryDequeue(out var hole))
            PoolManager.ReleaseObject(hole);
    }
}
