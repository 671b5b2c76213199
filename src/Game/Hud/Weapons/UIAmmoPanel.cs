namespace Zarvel.Game.Hud;

/// <summary>The rounds in the local weapon's magazine and in reserve.</summary>
public sealed class UIAmmoPanel : BusComponent
{
    public required Label _currentBullets;
    public required Label _leftBullets;

    [Subscribe]
    public void OnWeaponStatus(WeaponStatusEvent e)
    {
        _currentBullets.Set(e.Bullets);
        _leftBullets.Set(e.AvailableBullets);
    }
}
