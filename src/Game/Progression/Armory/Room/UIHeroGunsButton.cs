using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>The way to the guns that heroes bring along. They hang on no wall, but gain levels like the others.</summary>
public sealed class UIHeroGunsButton : Component
{
    public required ArmoryManager _armory;
    public required Button _button;
    public required Widget _waitingMark;
    [Inject] WeaponUpgradeSystem _upgrades = null!;
    [Inject] WeaponLevelDataService _levels = null!;
    [Inject] UserDataService _userData = null!;

    IReadOnlyList<WeaponType> Guns => _armory._heroGuns;

    protected override void OnCreated()
    {
        _button.Active = Guns.Count > 0;
        _button.Clicked += () => _armory.ShowDetails(Guns.FirstOrDefault(IsReady, Guns[0]), animateUnlock: false, primary: true);
        _userData.OnChanged += Refresh;
        _levels.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        _userData.OnChanged -= Refresh;
        _levels.OnChanged -= Refresh;
    }

    bool IsReady(WeaponType gun) => _upgrades.IsReadyToUpgrade(_levels.Get(new(gun)));

    void Refresh() => _waitingMark.Active = Guns.Any(IsReady);
}
