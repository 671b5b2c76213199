namespace Zarvel.Playtest;

/// <summary>What the player must own, reckoned apart from the game: all that he was promised, less all that he was charged.</summary>
sealed class Books
{
    readonly Dictionary<string, int> _cards = [];

    public int Coins { get; private set; }
    public int CoinsEarned { get; private set; }
    public int Tickets { get; set; }
    public int Fame { get; set; }

    /// <summary>Perks are paid with fame, without lowering it.</summary>
    public int FameSpent { get; set; }

    public HashSet<SkinIdentifier> Skins { get; } = [];

    public void Earn(int coins) => (Coins, CoinsEarned) = (Coins + coins, CoinsEarned + coins);

    public void Spend(int coins) => Coins -= coins;

    /// <summary>Less than none for cards that are spent.</summary>
    public void AddCards(string heroId, int cards) => _cards[heroId] = _cards.GetValueOrDefault(heroId) + cards;

    public void Add(LootBoxRewardsContainer rewards)
    {
        Earn(rewards.Coins);
        Tickets += rewards.TournamentTickets;
        rewards.HeroLoot.ForEach(cards => AddCards(cards.HeroId, cards.Amount));
        Skins.UnionWith(rewards.SkinLoot.Select(skin => skin.SkinIdentifier));
    }

    /// <summary>Where the game holds something else than the books.</summary>
    public IEnumerable<string> Differences(TestGame game)
    {
        var (purse, heroes, skins) = (game.Get<UserDataService>(), game.Get<HeroUpgradeSystem>(), game.Get<HeroSkinsManager>());
        (string What, int Booked, int Held)[] accounts =
        [
            ("coins", Coins, purse.Coins),
            ("tickets", Tickets, game.Get<TicketController>().Balance),
            ("fame", Fame, UserRepresentation.Instance.User.Fame),
            ("fame spent", FameSpent, purse.UserData.FameSpent),
            ("skins", Skins.Count, Skins.Count(skin => skins.SkinUnlocked(skin.HeroId, skin.SkinId))),
            .. game.Get<HeroList>().GetIds().Select(id => ($"cards of {id}", _cards.GetValueOrDefault(id), heroes.Get(id).Cards)),
        ];
        return accounts.Where(it => it.Booked != it.Held).Select(it => $"{it.Held} {it.What}, where {it.Booked} are booked");
    }
}
