namespace Zarvel.Game.Match;

/// <summary>An animator with a controller for each team's look.</summary>
public sealed class TeamViewAnimator : TeamView
{
    public required AnimatorController Team1Controller { get; init; }

    public required AnimatorController Team2Controller { get; init; }

    /// <summary>That of its own object, unless another is given.</summary>
    public Animator Animator { get => field ??= SceneObject.Need<Animator>(); init; }

    public override void SwitchToTeam1View() => Animator.Controller = Team1Controller;

    public override void SwitchToTeam2View() => Animator.Controller = Team2Controller;
}
