namespace Zarvel.Game.Network;

/// <summary>Keeps the player's purse and unlocks on disk.</summary>
public sealed class UserDataService() : SavedRecord<UserData>(UserDataKey)
{
    public const string UserDataKey = "UserData";

    public UserData UserData => Data;
    public int Coins => Data.CoinsEarned - Data.CoinsSpent;

    public void EarnCoins(int coins) => Modify(data => data.CoinsEarned = Maths.AddWithoutWrapping(data.CoinsEarned, coins));

    /// <summary>Spends without asking: the caller checks <see cref="Coins"/> first.</summary>
    public void SpendCoins(int coins) => Modify(data => data.CoinsSpent += coins);

    public void SpendFame(int fame) => Modify(data => data.FameSpent += fame);

    public void SetMostUsedHeroes(List<string> heroesIds) => Modify(data => data.MostUsedHeroes = heroesIds);
}
