/*
 * Each weapon status switches between two panels on whether Reloading.Progress yields a value, so
 * that one is active and the other is not.
 */
namespace Zarvel.Game.Hud;

/// <summary>Shows the ammunition or, during a reload, its progress; a highlight takes its colour from the magazine.</summary>
public sealed class UICurrentWeaponPanel : BusComponent
{
    public required Widget _ammoPanel;
    public required Widget _reloadingPanel;
    public required UIDeltaSizeProgressBar _reloadProgress;
    public required Panel _highlightImage;
    public required Gradient _ammoGradient;

    [Subscribe]
    public void OnWeaponStatus(WeaponStatusEvent e) => Refresh(e.Bullets, e.BulletsMax, e.ReloadTime, e.ReloadTimeRemaining);

    public void Refresh(int ammoInMag, int magSize, float reloadTime, float reloadTimeRemaining)
    {
        var progress = Reloading.Progress(reloadTime, reloadTimeRemaining);
        (_reloadingPanel.Active, _ammoPanel.Active) = (progress is not null, progress is null);
        // Outside a reload the bar keeps its last size, as its panel is inactive.
        if (progress is { } share)
            _reloadProgress.SetSizePercentage(share);
        // Runs during a reload too, so the highlight keeps following the rounds.
        _highlightImage.Colour = _ammoGradient.Evaluate(Shares.Of(ammoInMag, magSize));
    }
}
