/*
 * Shows one hero's values in a column whose layout is built once. The constructor places the
 * labels, and Show rewrites their text and rebuilds the row of guns for each hero. Show reads the
 * injected fields, so it must not run before injection.
 */
namespace Zarvel.Content;

/// <summary>Tells what a hero brings into the match: his trade, life, guns and ability.</summary>
sealed class HeroSheet : Column
{
    readonly Label _name = new(Theme.H2);
    readonly Label _trade = Kit.Caption("");
    readonly Label _health = new(Theme.Score.Sized(28));
    readonly Label _armour = new(Theme.Score.Sized(28));
    readonly Label _speed = new(Theme.Score.Sized(28));
    readonly Label _ability = new(Theme.Strong.Sized(20)) { Ellipsis = true };
    readonly Row _guns = new(8);

    [Inject] HeroUpgradeSystem _upgrades = null!;
    [Inject] HeroParametersListSO _parameters = null!;
    [Inject] WeaponsListSO _weapons = null!;
    [Inject] PerkManagerSO _perks = null!;

    public HeroSheet() : base(gap: 6) => Add(
    [
        new Row(12) { _name, _trade },
        new Row(8)
        {
            Value(Icons.Cross, Theme.Hi, _health), Value(Icons.Shield, Theme.Cyan, _armour), Value(Icons.Sprint, Theme.Volt, _speed),
        },
        _guns,
        new Row(10) { new Icon(Icons.Bolt, 22, Theme.Volt), _ability.Grown() },
    ]);

    public void Show(Hero hero)
    {
        var details = HeroLooks.DetailsOf(hero.Id);
        var parameters = _parameters.GetParametersForHero(hero.Id);
        var level = parameters.GetHeroParametersForLevel(_upgrades.GetLevelFor(hero.Id));
        (_name.Text, _trade.Text) = (hero.Name, details.Trade);
        // In a match the player's difficulty change is added; without a player it counts as 0.
        // Fractions round up: 97.5 shows as 98.
        _health.Set((int)MathF.Ceiling(level.Hp + (LocalSide.Player?.Vitals.DifficultyHealthChange ?? 0)));
        // The cast drops the fraction, unlike health: 37.9 shows as 37.
        _armour.Set((int)level.Armor);
        _speed.Text = $"{parameters.MoveSpeedParameters.SprintSpeed.Default():0.0}";
        // The format drops an empty decimal: 3.0 reads "3", while 2.5 stays.
        _ability.Text = $"{_perks.GetPerkData(parameters.Perks)?.PerkName}: {level.PrimaryAbility:0.#} {details.AbilityText}";
        // Without this the guns of heroes shown earlier would pile up in the row.
        _guns.SceneObject.DestroyChildren();
        // OfType also leaves out weapons that were not found, where the list gives null.
        _guns.Add(parameters.UnlockedWeapons.Select(_weapons.GetWeaponSO).OfType<WeaponSettingsSO>().Select(Gun));
    }

    static Panel Value(Sprite icon, Colour colour, Label value) =>
        new Panel(Theme.Well, At.Sized(0, 40), Flow.Row, gap: 8, main: Side.Centre) { new Icon(icon, 22, colour), value }.Grown();

    static Panel Gun(WeaponSettingsSO gun) => new Panel(Theme.Well, At.Sized(0, 48), Flow.Row, pad: (12, 0))
    {
        new Label(Theme.Strong.Sized(20), gun.WeaponName).Grown(),
        new Picture(gun.WeaponSprite, At.Sized(120, 42)),
    }.Grown();
}
