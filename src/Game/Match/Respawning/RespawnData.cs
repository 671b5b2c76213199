namespace Zarvel.Game.Match;

/// <summary>One fighter's wait for his respawn.</summary>
public sealed class RespawnData(ZoneBase zone)
{
    /// <summary>Where he would have come back when the wait began.</summary>
    public ZoneBase Zone { get; private set; } = zone;

    /// <summary>He comes back in the next frame, dead or alive.</summary>
    public bool Instant { get; init; }

    public Routine? RespawnCoroutuine { get; private set; }

    /// <summary>Seconds waited so far.</summary>
    public float Timer { get; private set; }

    public void UpdateCoroutineData(Routine routine, ZoneBase zone) => (RespawnCoroutuine, Zone) = (routine, zone);

    public void UpdateTimer(float timer) => Timer = timer;
}
