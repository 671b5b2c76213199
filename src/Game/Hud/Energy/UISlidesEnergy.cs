namespace Zarvel.Game.Hud;

/// <summary>Two bars, of the energy for slides and for combos, each coloured by how full it is.</summary>
public sealed class UISlidesEnergy : BusComponent
{
    public required Panel _slideBar, _comboBar;
    [Inject] SlidesSettingsSO _settings = null!;

    [Subscribe]
    public void OnSlidesEnergyUpdated(SlidesEnergyUpdatedEvent e)
    {
        Show(_slideBar, Shares.Of(e.CurrentEnergy, e.MaxEnergy), _settings.SlideEnergyGradient);
        Show(_comboBar, Shares.Of(e.CurrentComboEnergy, e.MaxComboEnergy), _settings.ComboEnergyGradient);
    }

    static void Show(Panel bar, float share, Gradient? colours) =>
        (bar.Scale, bar.Colour) = (new Vector2(share, 1), colours?.Evaluate(share) ?? bar.Colour);
}
