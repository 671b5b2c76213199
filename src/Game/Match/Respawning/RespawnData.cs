namespace Zarvel.Game.Match;

/// <summary>One fighter's wait for his respawn.</summary>
public sealed class RespawnData(ZoneBase zone, float seconds)
{
    /// <summary>Where he would have come back when the wait began.</summary>
    public ZoneBase Zone { get; private set; } = zone;

    /// <summary>The whole wait.</summary>
    public float Seconds => seconds;

    /// <summary>He comes back in the next frame, dead or alive.</summary>
    public bool Instant => seconds <= 0;

    public Routine? RespawnCoroutuine { get; private set; }

    /// <summary>With which he comes back, if he left the match hurt and has joined again.</summary>
    public PlayerVitals.Wounds? Wounds { get; set; }

    /// <summary>Seconds waited so far.</summary>
    public float Timer { get; private set; }

    public void UpdateCoroutineData(Routine routine, ZoneBase zone) => (RespawnCoroutuine, Zone) = (routine, zone);

    public void UpdateTimer(float timer) => Timer = timer;
}
