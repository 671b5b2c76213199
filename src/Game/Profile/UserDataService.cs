namespace Zarvel.Game.Profile;

/// <summary>Keeps the player's purse and unlocks on disk.</summary>
public sealed class UserDataService() : SavedRecord<UserData>(UserDataKey)
{
    public const string UserDataKey = "UserData";

    public UserData UserData => Data;
    public int Coins => Data.CoinsEarned - Data.CoinsSpent;

    /// <summary>What is left of his fame to claim perks with.</summary>
    public int FameLeftOf(UserRepresentation user) => user.IsSet ? Math.Max(user.User.Fame - Data.FameSpent, 0) : 0;

    public void EarnCoins(int coins) => Modify(data => data.CoinsEarned = Maths.AddWithoutWrapping(data.CoinsEarned, coins));

    /// <summary>Spends without asking: the caller checks <see cref="Coins"/> first.</summary>
    public void SpendCoins(int coins) => Modify(data => data.CoinsSpent += coins);

    public void SpendFame(int fame) => Modify(data => data.FameSpent += fame);

    public void SetMostUsedHeroes(List<string> heroesIds) => Modify(data => data.MostUsedHeroes = heroesIds);
}
