namespace Zarvel.Game.Hud;

/// <summary>The energy for combos in segments, of which the one that is filling has a colour of its own.</summary>
public sealed class UIComboProgress : UIEnergyProgress
{
    public required IReadOnlyList<Panel> _segments;
    public required Colour _regeneratingColor, _fullColor;

    [Subscribe]
    public void OnSlidesEnergyUpdated(SlidesEnergyUpdatedEvent e) => Share = Shares.Of(e.CurrentComboEnergy, e.MaxComboEnergy);

    protected override void Show(float share)
    {
        var filled = share * _segments.Count;
        for (var i = 0; i < _segments.Count; i++)
            (_segments[i].Fill, _segments[i].Colour) = (filled - i, i == (int)filled ? _regeneratingColor : _fullColor);
    }
}
