namespace Zarvel.Game.Combat;

/// <summary>Shows the weapon in hand with one icon for each round of its magazine.</summary>
public sealed class UIWeaponPanel : BusComponent
{
    public required Picture _weaponIconImage;
    public required Widget _bulletsContainer;
    public required Template<Panel> _bulletTemplate;
    public required Colour _bulletFullColor;
    public required Colour _bulletEmptyColor;

    readonly List<Panel> _bullets = [];

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        // The icons of a longer magazine are kept, since weapons are swapped in the middle of a fight.
        var rounds = e.Weapon.Settings.AutoFireShots;
        while (_bullets.Count < rounds)
            _bullets.Add(_bulletTemplate.Create(_bulletsContainer.SceneObject));
        for (var i = 0; i < _bullets.Count; i++)
            _bullets[i].Active = i < rounds;
        _weaponIconImage.Sprite = e.Weapon.Settings.WeaponSprite;
    }

    [Subscribe]
    public void OnWeaponStatus(WeaponStatusEvent e)
    {
        for (var i = 0; i < Math.Min(e.BulletsMax, _bullets.Count); i++)
            _bullets[i].Colour = i < e.Bullets ? _bulletFullColor : _bulletEmptyColor;
    }
}
