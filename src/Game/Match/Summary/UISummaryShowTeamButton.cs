namespace Zarvel.Game.Match;

/// <summary>The button that leads to the other team. It wears that team's colour and points to its side of the stage.</summary>
public sealed class UISummaryShowTeamButton : BusComponent
{
    const float TurnSeconds = 0.2f;

    public required Colour _blueColor;
    public required Colour _redColor;
    public required Widget _arrow;
    public required Panel _circle;
    public required Button _button;

    [Subscribe]
    public void OnSummaryPlayerSelected(SummaryPlayerSelectedEvent e)
    {
        _circle.Colour = e.SelectedPosition.OnLocalTeam ? _redColor : _blueColor;
        Tween.Kill(_arrow);
        _arrow.RotateTo(e.SelectedPosition.WinnersPosition ? 180 : 0, TurnSeconds);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _button.Clicked += () => Post(new ShowOppositeTeamEvent());
    }
}
