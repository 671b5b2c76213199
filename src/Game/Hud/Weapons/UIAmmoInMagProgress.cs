/*
 * Turns each weapon status into one of three states of a ring: a reload takes precedence, then a
 * magazine that is partly used, and anything else fades the ring out.
 */
namespace Zarvel.Game.Hud;

/// <summary>A ring that shows a reload's progress, or what is left in a magazine that is not full.</summary>
public sealed class UIAmmoInMagProgress : BusComponent
{
    const float ShowSeconds = 0.15f;
    const float HideSeconds = 0.2f;

    public required Panel _bulletsInMagProgress;
    public required Widget _canvasGroup;
    public Colour _ammoColor = Colour.White;
    public Colour _reloadColor = Colour.Red;
    FadingGroup _ring = null!;

    [Subscribe]
    public void OnWeaponStatus(WeaponStatusEvent e) => Refresh(e.Bullets, e.BulletsMax, e.ReloadTime, e.ReloadTimeRemaining);

    public void Refresh(int ammoInMag, int magSize, float reloadTime, float reloadTimeRemaining)
    {
        // A reload of 2 s with 0.5 s left gives 0.75; at 0.01 s or less Progress is null and the
        // magazine decides.
        if (Reloading.Progress(reloadTime, reloadTimeRemaining) is { } progress)
        {
            Show(_reloadColor, progress);
        }
        else if (ammoInMag < magSize && magSize > 1)
        {
            Show(_ammoColor, Shares.Of(ammoInMag, magSize));
        }
        else
        {
            // An empty magazine of one round also ends up here; being below its size, it leaves
            // the fill as it was while the ring fades.
            if (ammoInMag >= magSize)
                _bulletsInMagProgress.Fill = 1;
            Hide();
        }
    }

    public void Show() => _ring.Show(ShowSeconds, Ease.OutSine);

    public void Hide() => _ring.Hide(HideSeconds, Ease.OutSine);

    protected override void OnCreated()
    {
        _ring = new FadingGroup(_canvasGroup);
        base.OnCreated();
    }

    void Show(Colour colour, float fill)
    {
        (_bulletsInMagProgress.Colour, _bulletsInMagProgress.Fill) = (colour, fill);
        Show();
    }
}
