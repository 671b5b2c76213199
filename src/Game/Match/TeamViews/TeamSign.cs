namespace Zarvel.Game.Match;

/// <summary>A label that names a team in its colour and font.</summary>
public sealed class TeamSign : TeamView
{
    public required Label _text;

    public Lettering Team1 { get; init; } = new("BLUE", Colour.Blue);
    public Lettering Team2 { get; init; } = new("RED", Colour.Red);

    public override void SwitchToTeam1View() => Show(Team1);

    public override void SwitchToTeam2View() => Show(Team2);

    void Show(Lettering lettering)
    {
        _text.Style = lettering.Font ?? _text.Style;
        (_text.Text, _text.Colour) = (lettering.Text, lettering.Colour);
    }

    /// <summary>Without a font the label keeps the one that it has.</summary>
    public sealed record Lettering(string Text, Colour Colour, TextStyle? Font = null);
}
