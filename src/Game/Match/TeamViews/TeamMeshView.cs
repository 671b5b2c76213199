namespace Zarvel.Game.Match;

/// <summary>A mesh with a material for each team's look.</summary>
public sealed class TeamMeshView : TeamView
{
    public required Material Team1Material { get; init; }

    public required Material Team2Material { get; init; }

    public override void SwitchToTeam1View() => SceneObject.Need<Renderer>().Material = Team1Material;

    public override void SwitchToTeam2View() => SceneObject.Need<Renderer>().Material = Team2Material;
}
