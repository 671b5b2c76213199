namespace Zarvel.Game.Progression;

/// <summary>The badge under a hero in the main menu: his name, his level, and whether there are cards enough for the next.</summary>
public sealed class UIMainMenuHeroDetails : Component
{
    public required Label _nameText;
    public required Label _levelText;
    public required Widget _levelUpIcon;
    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    [Inject] LevelUpCostsSO _levelUpCosts = null!;
    [Inject] HeroList _heroList = null!;
    string _heroId = "";

    public void Initialize(string heroId)
    {
        _heroId = heroId;
        _heroUpgradeSystem.OnHeroCardsChange -= OnHeroCardsChange;
        _heroUpgradeSystem.OnHeroCardsChange += OnHeroCardsChange;
        Refresh();
    }

    protected override void OnDestroyed() => _heroUpgradeSystem.OnHeroCardsChange -= OnHeroCardsChange;

    void OnHeroCardsChange(string heroId, int before, int after) => Refresh();

    void Refresh()
    {
        if (_heroId == "")
            return;

        var entry = _heroUpgradeSystem.Get(_heroId);
        _nameText.Text = _heroList.GetById(_heroId)?.Name ?? "";
        _levelText.Set(entry.Level);
        _levelUpIcon.Active = entry.Cards >= _levelUpCosts.GetLevelCost(entry.Level + 1).RequiredCards;
    }
}
