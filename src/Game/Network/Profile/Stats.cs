namespace Zarvel.Game.Network;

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
}
