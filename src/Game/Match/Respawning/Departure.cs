namespace Zarvel.Game.Match;

/// <summary>How a fighter was off when he left the match. If he joins again, he goes on from there.</summary>
/// <param name="BackAt">When he was to come back, in the game's time: at once if he lived, never if he fell in an overtime.</param>
/// <param name="Wait">The whole of his wait for that, in seconds.</param>
readonly record struct Departure(float BackAt, float Wait = 0, PlayerVitals.Wounds? Wounds = null)
{
    public static Departure Of(PlayerVitals vitals, RespawnData? waiting) => (vitals.IsAlive, waiting) switch
    {
        (_, not null) => new(Time.Now + waiting.Seconds - waiting.Timer, waiting.Seconds),
        (true, _) => new(Time.Now, Wounds: vitals.InThisLife),
        _ => new(float.PositiveInfinity),
    };
}
