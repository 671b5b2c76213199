namespace Zarvel.Game.Match;

/// <summary>An animator with a controller for each team's look.</summary>
public sealed class TeamViewAnimator : TeamView
{
    public required AnimatorController Team1Controller { get; init; }

    public required AnimatorController Team2Controller { get; init; }

    public override void SwitchToTeam1View() => SceneObject.Need<Animator>().Controller = Team1Controller;

    public override void SwitchToTeam2View() => SceneObject.Need<Animator>().Controller = Team2Controller;
}
