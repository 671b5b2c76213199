namespace Zarvel.Game.Progression;

/// <summary>A hero's values with what the next level adds, his kit, and the button that buys that level.</summary>
public sealed class UIHeroDetails : Component
{
    public required Label _nameText;
    public required Stat _health;
    public required Stat _armor;
    public required Stat _speed;
    public required Stat _ability;
    public required KitItem _firstWeapon;
    public required KitItem _secondWeapon;
    public required KitItem _firstGrenade;
    public required KitItem _secondGrenade;
    public required KitItem _perk;

    /// <summary>The next level's price and the button that pays it; gone after the highest.</summary>
    public required Widget _nextLevel;
    public required Label _coinsText;
    public required UICardsCost _cardsCost;
    public required UIHeroUpgradeButton _upgradeButton;
    public required Button _closeButton;
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] HeroParametersListSO _parameters = null!;
    [Inject] HeroUpgradeSystem _upgrades = null!;
    [Inject] LevelUpCostsSO _costs = null!;
    [Inject] UserDataService _userData = null!;
    [Inject] WeaponsListSO _weapons = null!;
    [Inject] GrenadeListSO _grenades = null!;
    [Inject] PerkManagerSO _perks = null!;
    [Inject] FadePanel _fadePanel = null!;

    string HeroId => _request.ShownHeroId;

    protected override void OnStarted()
    {
        Refresh();
        _upgradeButton.OnClick += Upgrade;
        _closeButton.Clicked += () => _fadePanel.FadeInAndFadeOut(HeroDetailsScene.ChangeScene(_request.SceneToReturnTo), instant: false);
        _upgrades.OnHeroCardsChange += OnHeroChanged;
        _upgrades.OnHeroLevelUp += OnHeroChanged;
        _userData.OnChanged += Refresh;
    }

    protected override void OnDestroyed()
    {
        _upgrades.OnHeroCardsChange -= OnHeroChanged;
        _upgrades.OnHeroLevelUp -= OnHeroChanged;
        _userData.OnChanged -= Refresh;
    }

    void OnHeroChanged(string heroId, int before, int after) => Refresh();

    void Upgrade()
    {
        Sounds.Cue(_upgrades.IsUnlocked(HeroId) ? "LevelUp" : "Unlock");
        _upgrades.Upgrade(HeroId);
        Refresh();
    }

    void Refresh()
    {
        var hero = _parameters.GetParametersForHero(HeroId);
        var entry = _upgrades.Get(HeroId);
        var canGrow = entry.Level < hero.Levels;
        var row = hero.GetHeroParametersForLevel(entry.Level);

        // A locked hero is shown as he will start, with the step that follows.
        var next = canGrow ? hero.GetHeroParametersForLevel(Math.Max(entry.Level, 1) + 1) : null;
        _nameText.Text = _heroList.GetById(HeroId)?.Name ?? "";
        _health.Show(row.Hp, next?.Hp);
        _armor.Show(row.Armor, next?.Armor);
        _speed.Show(hero.MoveSpeedParameters.SprintSpeed.Default(), next: null);
        _ability.Show(row.PrimaryAbility, next?.PrimaryAbility);
        RefreshKit(hero);
        RefreshCosts(entry, canGrow ? _costs.GetLevelCost(entry.Level + 1) : null);
    }

    void RefreshKit(HeroParametersSO hero)
    {
        foreach (var (index, item) in new[] { _firstWeapon, _secondWeapon }.Index())
        {
            var gun = _weapons.GetWeaponSO(hero.UnlockedWeapons[index]);
            item.Show(gun?.WeaponName, gun?.WeaponSprite);
        }

        foreach (var (index, item) in new[] { _firstGrenade, _secondGrenade }.Index())
        {
            var grenade = hero.UnlockedGrenades.ElementAtOrDefault(index) is { } info ? _grenades.GetGrenadeSettings(info.Grenade) : null;
            item.Show(grenade?.GrenadeName, grenade?.IconSprite);
        }

        var perk = _perks.GetPerkData(hero.Perks);
        _perk.Show(perk?.PerkName, perk?.IconSprite);
    }

    /// <param name="cost">None at the highest level.</param>
    void RefreshCosts(HeroEntry entry, LevelUpCost? cost)
    {
        _nextLevel.Active = cost is not null;
        _upgradeButton.SetUnlockVisible(!entry.IsUnlocked);
        _upgradeButton.SetInteractable(cost is not null && _upgrades.CanUpgrade(HeroId));
        _cardsCost.Refresh(entry.Cards, cost?.RequiredCards ?? 0);
        _coinsText.Set(cost?.Coins ?? 0);
    }

    /// <summary>A value, its gain at the next level, and a bar that is full at the best of all heroes.</summary>
    public sealed record Stat(Label Value, Label Gain, Panel Bar, float Best)
    {
        public void Show(float value, float? next)
        {
            Value.Set($"{value:0.##}");
            Gain.Text = next > value ? $"+{next - value:0.##}" : "";
            Bar.FillTo(value / Best, 0.25f);
        }
    }

    /// <summary>One thing that the hero brings; without a name its row is hidden.</summary>
    public sealed record KitItem(Widget Row, Label Name, Picture Icon)
    {
        public void Show(string? name, Sprite? icon) => (Row.Active, Name.Text, Icon.Sprite) = (name is not null, name ?? "", icon);
    }
}
