namespace Zarvel.Game.Player;

/// <summary>Writes what a fighter does into his animator, where he is controlled, and chooses how his character turns.</summary>
public partial class PlayerAnimationController : NetworkComponent
{
    public void SetAnimatorOverrideFromWeaponSettings(WeaponSettingsSO? settings)
    {
    }

    public void SetAnimatorOverrideFromGrenadeSettings(GranadeSO? settings)
    {
    }

    public void PlayShootAnimation()
    {
    }

    public void PlayHitAnimation()
    {
    }
}
