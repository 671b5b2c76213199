namespace Zarvel.Game.Match;

/// <summary>An object that is there only in team 1's look.</summary>
public sealed class TeamObjectView : TeamView
{
    public override void SwitchToTeam1View() => SceneObject.Active = true;

    public override void SwitchToTeam2View() => SceneObject.Active = false;
}
