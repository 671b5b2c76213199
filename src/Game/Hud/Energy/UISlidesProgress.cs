namespace Zarvel.Game.Hud;

/// <summary>The energy for slides, while it comes back.</summary>
public sealed class UISlidesProgress : UIEnergyProgress
{
    public required Panel _progressImage;

    [Subscribe]
    public void OnSlidesEnergyUpdated(SlidesEnergyUpdatedEvent e) => Share = Shares.Of(e.CurrentEnergy, e.MaxEnergy);

    protected override void Show(float share) => _progressImage.Fill = share;
}
