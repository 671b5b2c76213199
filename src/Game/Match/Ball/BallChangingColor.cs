/*
 * Turns a team number into a colour, 1 and 2 for the teams and anything else neutral, and paints
 * the ball's accent and its rings with it.
 */
namespace Zarvel.Game.Match;

/// <summary>Colours a ball and its rings by the team that has it.</summary>
public sealed class BallChangingColor : Component
{
    public required Colour Team1 { get; init; }
    public required Colour Team2 { get; init; }
    public required Colour TeamNeutral { get; init; }
    public Renderer? MainRenderer { get; init; }
    public IReadOnlyList<Renderer> RingRenderers { get; init; } = [];

    public void ChangeTeamColor(int team)
    {
        if (MainRenderer is not null)
            SetColor(team switch { 1 => Team1, 2 => Team2, _ => TeamNeutral });
    }

    public void SetColor(Colour color)
    {
        if (MainRenderer?.Material is { } skin)
            skin.Accent = skin.AccentGlow = color;
        // Each ring keeps its own alpha and takes the rest from the new colour.
        foreach (var ring in RingRenderers)
            ring.Material.Colour = color.WithAlpha(ring.Material.Colour.A);
    }

    protected override void OnCreated() => ChangeTeamColor(0);
}
