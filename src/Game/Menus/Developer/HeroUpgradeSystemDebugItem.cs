/*
 * Shows the level, cards and next cost of the hero given to Set, and passes the buttons' commands
 * to the upgrade system. Every command runs through Change, which reads the row anew afterwards.
 * Set must come before any command, because Change needs the hero's id.
 */
using static Zarvel.Game.Core.StringFormat;

namespace Zarvel.Game.Menus;

/// <summary>One hero's row on the developer's screen of levels and cards.</summary>
public sealed class HeroUpgradeSystemDebugItem : Component
{
    public required Label _nameText, _levelText, _cardsText, _coinsCostText;
    public required Button _upgrade, _reset;

    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    [Inject] LevelUpCostsSO _levelUpCosts = null!;

    Hero _hero = null!;

    protected override void OnCreated()
    {
        // The hero is read at the click, not here, so this can be wired up before Set is called.
        _upgrade.Clicked += () => Change(_heroUpgradeSystem.Upgrade);
        _reset.Clicked += () => Change(_heroUpgradeSystem.DebugReset);
    }

    public void Set(Hero hero)
    {
        _hero = hero;
        Refresh();
    }

    public void EarnCards(int cards) => Change(heroId => _heroUpgradeSystem.AddCards(cards, heroId));

    void Change(Action<string> change)
    {
        change(_hero.Id);
        // The row does not listen to the upgrade system, so without this it would go on showing
        // the old numbers.
        Refresh();
    }

    void Refresh()
    {
        var entry = _heroUpgradeSystem.Get(_hero.Id);
        // The cost belongs to the level above the present one: a hero at level 3 shows what level
        // 4 takes.
        var cost = _levelUpCosts.GetLevelCost(entry.Level + 1);
        _nameText.Text = $"{_hero.Name} ({_hero.Id})  {_hero.Rarity}";
        _levelText.Text = entry.IsUnlocked ? $"Level: {entry.Level}" : "LOCKED";
        _cardsText.Text = $"Cards: {FormatWithCommas(entry.Cards)}/{FormatWithCommas(cost.RequiredCards)}";
        _coinsCostText.Text = $"Coins cost:{cost.Coins}";
    }
}
