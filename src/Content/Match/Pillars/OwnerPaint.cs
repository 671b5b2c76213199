namespace Zarvel.Content;

/// <summary>A scene's materials for what is team 1's, team 2's and nobody's. The local player's team always gets the blue one.</summary>
sealed class OwnerPaint(Surface surface, float alpha = 1, Colour? neutral = null) : TeamView
{
    public Material Team1 { get; } = new() { Surface = surface, Colour = Looks.ColourOf("BlueGlow").WithAlpha(alpha) };
    public Material Team2 { get; } = new() { Surface = surface, Colour = Looks.ColourOf("RedGlow").WithAlpha(alpha) };
    public Material Neutral { get; } = new() { Surface = surface, Colour = neutral ?? Looks.ColourOf("Next").WithAlpha(alpha) };

    public Material Of(Ownership owner) => owner.Pick(Team1, Team2, Neutral);

    /// <summary>Lets a zone or gate paint the renderer by its owner.</summary>
    public MaterialData For(Renderer renderer) => new([Team1], [Team2], [Neutral], renderer);

    public override void SwitchToTeam1View() => Paint(blue: Team1, red: Team2);

    public override void SwitchToTeam2View() => Paint(blue: Team2, red: Team1);

    void Paint(Material blue, Material red) =>
        (blue.Colour, red.Colour) = (Looks.ColourOf("BlueGlow").WithAlpha(alpha), Looks.ColourOf("RedGlow").WithAlpha(alpha));
}
