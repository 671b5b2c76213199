namespace Zarvel.Game.Loadout;

/// <summary>The server's truth about one player's money, fame and statistics in this match.</summary>
/// <param name="earned">In the scene's games before this one.</param>
public sealed class PlayerStateData(int earned = 0)
{
    const int EcoFactor = 2;

    float _moneyEarnedMultiplier = 1;
    int _earnedBefore;
    bool _gameIsOver;

    public User User = new();
    public Stats Stats;
    public int TeamId;
    public int Money { get; private set; }

    /// <summary>All that he was paid for what he did, also what he has spent since. The scene's next game adds to it.</summary>
    public int Earned { get; private set; } = earned;

    /// <summary>How much has become saved coins on the player's device, of <see cref="ForCoins"/>.</summary>
    public int CoinsPaid;

    /// <summary>What of all that was earned becomes coins by now: of the running game only what is his even if he leaves.</summary>
    public int ForCoins => _gameIsOver ? Earned : _earnedBefore + ShareOfLeavers(Earned - _earnedBefore);

    /// <summary>His fame without what showing up was worth.</summary>
    public int FameOfDeeds => Math.Max(0, Stats.Fame - PlayerServerSystems.StartFame);

    /// <summary>Only then does the match count in league and cup, and its win for a mission.</summary>
    public bool TookPart
    {
        get;
        set
        {
            field = value;
            PlayerStats?.TookPart = value;
        }
    }

    /// <summary>By fame, from 1; known once the match has ended.</summary>
    public int Place;
    public bool IsMvp;
    public PlayerMoneyManager? MoneyManager;
    public PlayerStats? PlayerStats;
    public PerkManager? PerkManager;
    public BaseHeroClassController? HeroClass;

    public void SetMoneyEarnedMultiplier(float multiplier) => _moneyEarnedMultiplier = multiplier;

    /// <summary>
    /// Of what a game's rounds have brought, the part that counts at once. The rest is for whoever plays on to the end: first rounds are
    /// the quickest, and nothing would pay as well as to leave after each.
    /// </summary>
    public static int ShareOfLeavers(int brought) => brought / 2;

    public void EndGame()
    {
        _gameIsOver = true;
        SyncMoney();
    }

    /// <summary>The scene's first or next game begins.</summary>
    public void BeginAnew(int money)
    {
        (_earnedBefore, _gameIsOver) = (Earned, false);
        (Stats, Place, IsMvp, Money) = (default, 0, false, money);
        SyncMoney();
    }

    /// <summary>Pays a reward: doubled by the Eco perk, then scaled by the player's multiplier.</summary>
    public void AddMoney(int money)
    {
        var factor = PerkManager is not null && PerkManager.EquippedPerks.Has(Perk.Eco) ? EcoFactor : 1;
        Pay((int)MathF.Round(factor * money * _moneyEarnedMultiplier), earned: (int)MathF.Round(money * _moneyEarnedMultiplier));
    }

    /// <summary>Pays a reward that neither a perk nor a multiplier changes.</summary>
    public void AddBonus(int money) => Pay(money, earned: money);

    public void RemoveMoney(int money)
    {
        Money = Math.Max(0, Money - money);
        SyncMoney();
    }

    public void AddFame(int fame)
    {
        Stats.Fame += fame;
        PlayerStats?.SyncFame(Stats.Fame - fame, Stats.Fame);
    }

    public void SyncMoney()
    {
        MoneyManager?.ForCoins = ForCoins;
        MoneyManager?.SyncMoney(MoneyManager.Money, Money);
    }

    public PlayerRankingData GetRankingData() => new() { User = User, Ranking = { Rank = Place, Stats = Stats } };

    void Pay(int money, int earned)
    {
        Money += money;
        Earned += Math.Max(earned, 0);
        SyncMoney();
    }
}
