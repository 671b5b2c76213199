namespace Zarvel.Game.Profile;

/// <summary>One row of a ranking table.</summary>
public sealed class PlayerRankingData
{
    public User User = new();
    public RankingData Ranking = new();

    public PlayerRankingData DeepCopy() => Json.Read<PlayerRankingData>(Json.Write(this));
}
