/*
 * Spends what the player has earned on guns, heroes and perks, then checks in a match that he got
 * what he paid for. Levels of guns and heroes are learned from the game's upgrade events, which
 * also book the cost, so the clicking code never counts them itself. Perks are booked right after
 * the click instead. Each Run returns early when nothing waits, and otherwise loops until the game
 * or the books offer nothing more. CheckMatch and Report then read the levels, looks and perks
 * gathered over all the days.
 */
namespace Zarvel.Playtest;

/// <summary>Claims the guns, modes and grenades that fame has brought, and pays for the levels that are full.</summary>
sealed class ArmoryErrand : Errand
{
    readonly HashSet<WeaponDetailsWeaponIdentifier> _claimed = [];
    /// <summary>
    /// A gun that was never upgraded has no entry, and counts as level 0.
    /// </summary>
    readonly Dictionary<WeaponIdentifier, int> _levels = [];

    public override int Order => 70;

    public override (string Kind, int Count) Treasures => ("guns and grenades", _claimed.Count);

    static ArmoryManager? Armory => Scenes.Find<ArmoryManager>();

    public override void Begin(CareerDay day) => day.Game.Get<WeaponUpgradeSystem>().OnWeaponUpgradedEvent += (weapon, reached) =>
    {
        _levels[weapon] = reached.Level;
        // The list starts with the price of level 1, so reaching level 3 costs entry 2.
        day.Books.Spend(Values.Get<WeaponLevelSettings>().WeaponLevelsCostList[reached.Level - 1].Coins);
    };

    /// <summary>The menu itself takes him there when there is something new.</summary>
    public override bool Answer(CareerDay day)
    {
        if (Armory is not { IsFocused: true } armory || TestProgram.Reachable("HeroGuns") is null)
            return false;

        Visit(day.Game, armory._uiManager);
        return true;
    }

    public override void Run(CareerDay day)
    {
        var claims = day.Game.Get<ArmoryUserProgressManager>().GetClaimCountForAllWeapons(primary: true, secondary: true);
        if (claims + day.Game.Get<WeaponUpgradeSystem>().GetWeaponsReadyToUpgradeCount() == 0)
            return;

        day.Game.Click("Weapons");
        Visit(day.Game, Armory!._uiManager);
        // Fails also when coins run short, since a full level must be affordable.
        day.Trial.Expect(day.Game.Get<WeaponUpgradeSystem>().GetWeaponsReadyToUpgradeCount() == 0, "every full level can be bought");
    }

    public override void CheckMatch(CareerDay day)
    {
        var shop = day.Game.Get<GamePlayItemStateController>();
        foreach (var item in _claimed)
            day.Trial.Expect(shop.IsUnlocked(item.Key), $"the shop sells {item.Key}");

        var hands = LocalPlayerTeamController.LocalController!.WeaponController;
        var gun = hands.CurrentSettings!;
        var level = _levels.GetValueOrDefault(new(gun.Weapon));
        // Here the index is the level itself, unlike in the cost list: entry 0 belongs to a gun
        // without upgrades.
        day.Trial.Expect(hands.WeaponUpgradeStats == gun.LevelUpgrades[level], $"the {gun.Weapon} hits as one of level {level} does");
    }

    public override void Report(CareerDay day)
    {
        day.Trial.Figure("weaponsClaimed", _claimed.Count);
        day.Pace("weaponLevels", _levels.Values.Sum(), 2, 4, 9, 17);
    }

    /// <summary>
    /// Starts with the armory open and leaves it by its last click, whether the menu or Run led
    /// here.
    /// </summary>
    void Visit(TestProgram game, ArmoryUIManager overlay)
    {
        // Searched anew in each round, because a claim or an upgrade changes which views wait. A
        // gun that can be upgraded after its claim simply comes up again.
        while (overlay.Views.Find(view => view.IsWaiting) is { } tag)
        {
            if (!tag.SceneObject.ActiveInScene)
                game.Click($"{tag.Armory}");
            game.Run(1);
            // A view that waits without an active claim button waits for an upgrade.
            if (new[] { tag._claimButtonSecondary, tag._claimButtonPrimary }.FirstOrDefault(claim => claim.Active) is { } button)
            {
                game.Click(button);
                game.Click("Ok");
                _claimed.Add(tag.Item);
            }
            else
            {
                game.Click(tag._upgradeButton);
                game.Click("Upgrade");
            }

            game.Click("Back");
        }

        // The guns of heroes have a screen of their own. One upgrade is bought per visit, until
        // the mark goes out.
        while (Scenes.Find<UIHeroGunsButton>()!._waitingMark.Active)
        {
            game.Click("HeroGuns");
            game.Click("Upgrade");
            game.Click("Back");
        }

        game.Click("Back");
    }
}

/// <summary>Unlocks and upgrades every hero that cards and coins allow, and dresses each in the looks that he has won.</summary>
sealed class HeroErrand : Errand
{
    /// <summary>
    /// Holds only heroes that he owns, starting with the free ones at level 1. A missing entry
    /// means locked, and reads as level 0.
    /// </summary>
    readonly Dictionary<string, int> _levels =
        Values.Get<HeroList>().Heroes.Where(hero => hero.UnlockedByDefault).ToDictionary(hero => hero.Id, _ => 1);

    readonly HashSet<SkinIdentifier> _triedOn = [];
    readonly Dictionary<string, string> _worn = [];
    string? _lastVisited;

    public override int Order => 60;

    public override (string Kind, int Count) Treasures => ("heroes", _levels.Count);

    /// <summary>Booked by the event, since a tutorial may lead the player to an unlock too.</summary>
    public override void Begin(CareerDay day) => day.Game.Get<HeroUpgradeSystem>().OnHeroLevelUp += (heroId, _, level) =>
    {
        var cost = Values.Get<LevelUpCostsSO>().LevelUpCosts[level - 1];
        _levels[heroId] = level;
        day.Books.Spend(cost.Coins);
        // Negative, so that the booked cards go down with those the game takes.
        day.Books.AddCards(heroId, -cost.RequiredCards);
    };

    public override void Run(CareerDay day)
    {
        var game = day.Game;
        var heroes = game.Get<HeroList>().GetIds();
        if (!heroes.Any(Waits))
            return;

        game.Click("Heroes");
        // Waits is asked lazily, for each hero in turn, so coins spent on an earlier one are
        // already gone when a later one is judged.
        foreach (var heroId in heroes.Where(Waits))
        {
            OpenDetails(game, heroId, Array.IndexOf(heroes, heroId));
            // The level-up event changes _levels during the click. A locked hero is thus unlocked
            // first, and the next round clicks Upgrade.
            while (CanRise(heroId))
                game.Click(_levels.ContainsKey(heroId) ? "Upgrade" : "Unlock");
            // The list is fixed before Wear adds to _triedOn, from which it is reckoned.
            foreach (var skin in NewSkins(heroId).ToArray())
                Wear(game, skin);
            // A look can be tried on a hero who is still locked. He must not become the one to
            // play, since CheckMatch reads his level without a fallback.
            _lastVisited = _levels.ContainsKey(heroId) ? heroId : _lastVisited;
            game.Click("Back");
        }

        // At either end of the row one of the two buttons may be missing, so one is enough to show
        // that the list is back.
        game.RunUntil(() => TestProgram.Reachable("Next") is not null || TestProgram.Reachable("Previous") is not null);
        game.Click("Back");

        bool Waits(string heroId) => CanRise(heroId) || NewSkins(heroId).Any();

        bool CanRise(string heroId) => game.Get<HeroUpgradeSystem>().CanUpgrade(heroId)
            && _levels.GetValueOrDefault(heroId) < game.Get<HeroParametersListSO>().GetParametersForHero(heroId).Levels;

        // Taken from the books, not from the game: all skins won so far, less those tried on.
        IEnumerable<SkinIdentifier> NewSkins(string heroId) => day.Books.Skins.Except(_triedOn).Where(skin => skin.HeroId == heroId);
    }

    /// <summary>He plays the hero whom he has just looked after, and so comes to use all their guns.</summary>
    public override void CheckMatch(CareerDay day)
    {
        if (_lastVisited is not { } heroId)
            return;

        day.Game.Get<GamePlayHeroController>().SelectHero(day.Game.Get<HeroList>().GetById(heroId)!);
        day.Game.Run(0.5f);
        var fighter = LocalPlayerTeamController.LocalController!;
        var look = _worn.TryGetValue(heroId, out var skin) ? $"{heroId}_{skin}" : heroId;
        // Rows start at level 1, so a hero of level 4 is compared with row 3.
        var row = day.Game.Get<HeroParametersListSO>().GetParametersForHero(heroId).HeroParametersPerLevel[_levels[heroId] - 1];
        day.Trial.Expect(fighter.ModelContainer!.SceneObject.Name == look, $"the fighter looks like {look}");
        day.Trial.Expect(fighter.Vitals.MaxArmor == row.Armor, $"{heroId} has the armour of level {_levels[heroId]}");
    }

    public override void Report(CareerDay day)
    {
        day.Pace("heroes", _levels.Count, 4, 4.5, 6.5, 8.8);
        day.Pace("heroLevels", _levels.Values.Sum(), 6, 11, 18, 32);
        day.Trial.Figure("looksWorn", _triedOn.Count);
    }

    /// <summary>
    /// The place is the hero's index among the ids of HeroList, and the room must keep the same
    /// order for the arrows and the spawn point to fit.
    /// </summary>
    static void OpenDetails(TestProgram game, string heroId, int place)
    {
        game.RunUntil(() => TestProgram.Reachable("Next") is not null || TestProgram.Reachable("Previous") is not null);
        var room = Scenes.Find<HeroesListRoomController>()!;
        while (room.CurrentIndex != place)
            game.Click(room.CurrentIndex < place ? "Next" : "Previous");
        // The click below is reckoned from where the camera stands, so it gets a second to come to
        // rest.
        game.Run(1);
        game.Click(Camera.Main!.ToScreen(room._modelSpawnPoints[place].CharacterParentTransform.Position + Vector3.Up).XY);
        game.RunUntil(() => TestProgram.Reachable("Skin") is not null, what: $"a click on {heroId} opens his details");
    }

    void Wear(TestProgram game, SkinIdentifier skin)
    {
        // Single throws unless exactly one element has this id. The hero is not compared, as his
        // details are open.
        game.Click(Scenes.FindAll<UIHeroSkinElement>().Single(element => element.SkinId == skin.SkinId)._button);
        _triedOn.Add(skin);
        // With several new looks the last one stays on, and CheckMatch expects that one.
        _worn[skin.HeroId] = skin.SkinId;
    }
}

/// <summary>Buys the cheapest perk as soon as his fame allows.</summary>
sealed class PerkErrand : Errand
{
    readonly List<Perk> _bought = [];

    public override int Order => 80;

    public override (string Kind, int Count) Treasures => ("perks", _bought.Count);

    public override void Run(CareerDay day)
    {
        var (game, books) = (day.Game, day.Books);
        if (NextPerk() is null)
            return;

        game.Click("Perks");
        while (NextPerk() is { } perk)
        {
            game.RunUntil(() => TestProgram.Reachable("BuyPerk") is not null);
            game.Click(Scenes.FindAll<PerkStoreListItem>().Single(item => item.Perk == perk)._buyButton);
            game.Run(0.6f);
            _bought.Add(perk.PerkType);
            // This and the entry in _bought must follow the click, or NextPerk would offer the
            // same perk again.
            books.FameSpent += perk.UnlockFameCost;
        }

        game.Click("Back");

        // Free fame is what he has less what perks have used: with 500 and 300 spent, a perk for
        // 200 can be bought and one for 250 cannot. Perks without a price are left out, and null
        // means that none is left to buy.
        PerkSO? NextPerk() => game.Get<PerkManagerSO>().Perks
            .Where(perk => perk.UnlockFameCost > 0 && perk.UnlockFameCost <= books.Fame - books.FameSpent)
            .Where(perk => !perk.ComingSoon && !_bought.Contains(perk.PerkType))
            .MinBy(perk => perk.UnlockFameCost);
    }

    public override void CheckMatch(CareerDay day)
    {
        foreach (var perk in _bought)
            day.Trial.Expect(day.Game.Get<GamePlayItemStateController>().IsUnlocked($"{perk}"), $"the shop offers the perk {perk}");
    }

    public override void Report(CareerDay day) => day.Pace("perks", _bought.Count, 1, 2, 3, 5);
}
