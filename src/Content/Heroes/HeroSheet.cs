namespace Zarvel.Content;

/// <summary>A card that tells what a hero brings into the match: his trade, life, guns and ability.</summary>
sealed class HeroSheet : Panel
{
    readonly Label _name = new(Theme.H1);
    readonly Label _trade = Kit.Caption("");
    readonly Label _line = new(Theme.Small, wrap: true);
    readonly Label _health = new(Theme.Score.Sized(32));
    readonly Label _armour = new(Theme.Score.Sized(32));
    readonly Label _speed = new(Theme.Score.Sized(32));
    readonly Label _ability = new(Theme.Strong.Sized(22), wrap: true);
    readonly Column _guns = new(8);

    [Inject] HeroUpgradeSystem _upgrades = null!;
    [Inject] HeroParametersListSO _parameters = null!;
    [Inject] WeaponsListSO _weapons = null!;

    public HeroSheet(At at) : base(Theme.Card, at, Flow.Column, gap: 12, pad: 24) => Add(
    [
        new Column { _trade, _name },
        _line,
        new Row(8) { Value(Icons.Cross, Theme.Hi, _health), Value(Icons.Shield, Theme.Cyan, _armour), Value(Icons.Sprint, Theme.Volt, _speed) },
        _guns,
        new Row(10) { new Icon(Icons.Bolt, 26, Theme.Volt), _ability.Grown() },
    ]);

    public void Show(Hero hero)
    {
        var details = HeroLooks.DetailsOf(hero.Id);
        var parameters = _parameters.GetParametersForHero(hero.Id);
        var level = parameters.GetHeroParametersForLevel(_upgrades.GetLevelFor(hero.Id));
        (_name.Text, _trade.Text, _line.Text) = (hero.Name, details.Trade, details.Line);
        _health.Set((int)level.Hp);
        _armour.Set((int)level.Armor);
        _speed.Text = $"{parameters.MoveSpeedParameters.SprintSpeed.Default():0.0}";
        _ability.Text = $"{level.PrimaryAbility:0.#} {details.AbilityText}";
        _guns.SceneObject.DestroyChildren();
        _guns.Add(parameters.UnlockedWeapons.Select(_weapons.GetWeaponSO).OfType<WeaponSettingsSO>().Select(Gun));
    }

    static Panel Value(Sprite icon, Colour colour, Label value) =>
        new Panel(Theme.Well, At.Sized(h: 52), Flow.Row, gap: 8, main: Side.Centre) { new Icon(icon, 22, colour), value }.Grown();

    static Panel Gun(WeaponSettingsSO gun) => new(Theme.Well, At.Sized(h: 72), Flow.Row, pad: (16, 0))
    {
        new Label(Theme.Strong, gun.WeaponName).Grown(),
        new Picture(gun.WeaponSprite, At.Sized(170, 56)),
    };
}
