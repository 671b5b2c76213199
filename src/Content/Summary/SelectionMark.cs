namespace Zarvel.Content;

/// <summary>Frames the name plate of the place that is selected on the podium.</summary>
sealed class SelectionMark(SceneObject place, Panel plate) : BusComponent
{
    readonly Look _usual = plate.Look;

    [Subscribe]
    public void OnSummaryPlayerSelected(SummaryPlayerSelectedEvent e) =>
        plate.Look = e.SelectedPosition.SceneObject == place ? _usual.Edge(Theme.Volt, 2.5f).Glow(Theme.Volt.WithAlpha(0.35f), 14) : _usual;
}
