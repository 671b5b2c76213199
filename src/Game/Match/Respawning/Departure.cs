namespace Zarvel.Game.Match;

/// <summary>How a fighter was off when he left the match. If he joins again, he goes on from there.</summary>
/// <param name="BackAt">When he was to come back, in the game's time: at once if he lived, never if he fell in an overtime.</param>
readonly record struct Departure(float BackAt, PlayerVitals.Wounds? Wounds)
{
    public static Departure Of(PlayerVitals vitals, RespawnData? waiting) => (vitals.IsAlive, waiting) switch
    {
        (_, { SecondsLeft: var seconds }) => new(Time.Now + seconds, Wounds: null),
        (true, _) => new(Time.Now, vitals.InThisLife),
        _ => new(float.PositiveInfinity, Wounds: null),
    };
}
