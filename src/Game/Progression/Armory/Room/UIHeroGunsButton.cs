using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>The way to the guns that heroes bring along. They hang on no wall, but gain levels like the others.</summary>
public sealed class UIHeroGunsButton : BusComponent
{
    public required ArmoryManager _armory;
    public required Button _button;
    public required Widget _waitingMark;
    public required IReadOnlyList<WeaponType> _guns;
    [Inject] WeaponUpgradeSystem _upgrades = null!;
    [Inject] WeaponLevelDataService _levels = null!;
    [Inject] UserDataService _userData = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        _button.Clicked += () => Show(_guns.FirstOrDefault(IsReady, _guns[0]));
        _userData.OnChanged += Refresh;
        _levels.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _userData.OnChanged -= Refresh;
        _levels.OnChanged -= Refresh;
    }

    [Subscribe]
    public void OnArmoryShowWeaponDetails(ArmoryShowWeaponDetailsEvent e)
    {
        foreach (var gun in _guns.Where(gun => e.WeaponIdentifier == new WeaponIdentifier(gun)))
        {
            _armory.MoveToTheCheapest();
            Show(gun);
        }
    }

    void Show(WeaponType gun) => _armory.ShowDetails(gun, animateUnlock: false, primary: true);

    bool IsReady(WeaponType gun) => _upgrades.IsReadyToUpgrade(_levels.Get(new(gun)));

    void Refresh() => _waitingMark.Active = _guns.Any(IsReady);
}
