namespace Zarvel.Game.Match;

/// <summary>A mesh with materials for each team's look.</summary>
public sealed class TeamMeshView : TeamView
{
    public required Material[] Team1Materials { get; init; }
    public required Material[] Team2Materials { get; init; }

    /// <summary>That of its own object, unless another is given.</summary>
    public Renderer MeshRenderer { get => field ??= SceneObject.Need<Renderer>(); init; }

    public override void SwitchToTeam1View() => MeshRenderer.SharedMaterials = Team1Materials;

    public override void SwitchToTeam2View() => MeshRenderer.SharedMaterials = Team2Materials;
}
