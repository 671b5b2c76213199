namespace Zarvel.Game.Profile;

/// <summary>What one player has achieved, in one match or in many.</summary>
public record struct Stats
{
    public int Kills;
    public int Deaths;
    public int Headshots;
    public int HeadShotHunter;
    public int Fame;
    public int MvpCount;
    public int MvpKilled;
    public int RevengesSucceded;
    public int RevengesPrevented;
    public int KillingSpree;
    public int DoubleKills;
    public int TrippleKills;
    public int QuadraKills;
    public float Accuracy;
    public float Damage;

    /// <summary>The sum of two records. Sprees, multi-kills and accuracy belong to one match and come out as zero.</summary>
    public static Stats CombineStats(Stats stats1, Stats stats2) => new()
    {
        Kills = stats1.Kills + stats2.Kills,
        Deaths = stats1.Deaths + stats2.Deaths,
        Headshots = stats1.Headshots + stats2.Headshots,
        HeadShotHunter = stats1.HeadShotHunter + stats2.HeadShotHunter,
        Fame = Maths.AddWithoutWrapping(stats1.Fame, stats2.Fame),
        MvpCount = stats1.MvpCount + stats2.MvpCount,
        MvpKilled = stats1.MvpKilled + stats2.MvpKilled,
        RevengesSucceded = stats1.RevengesSucceded + stats2.RevengesSucceded,
        RevengesPrevented = stats1.RevengesPrevented + stats2.RevengesPrevented,
        Damage = stats1.Damage + stats2.Damage,
    };
}
