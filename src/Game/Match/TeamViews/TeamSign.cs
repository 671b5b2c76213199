namespace Zarvel.Game.Match;

/// <summary>A label that names a team in its colour.</summary>
public sealed class TeamSign : TeamView
{
    public required Label _text;

    public (string Text, Colour Colour) Team1 { get; init; } = ("BLUE", Colour.Blue);

    public (string Text, Colour Colour) Team2 { get; init; } = ("RED", Colour.Red);

    public override void SwitchToTeam1View() => (_text.Text, _text.Colour) = Team1;

    public override void SwitchToTeam2View() => (_text.Text, _text.Colour) = Team2;
}
