namespace Zarvel.Content;

/// <summary>A team view that is told what to change.</summary>
/// <param name="show">Gets true for a player of team 2.</param>
sealed class TeamSwitch(Action<bool> show) : TeamView
{
    /// <summary>An object that is given half a turn for a player of team 2.</summary>
    public static SceneObject Turning(string name, Vector3 at)
    {
        var turning = new SceneObject(name) { LocalPosition = at };
        turning.Add(new TeamSwitch(asTeam2 => turning.LocalAngles = new(0, asTeam2 ? 180 : 0, 0)));
        return turning;
    }

    public override void SwitchToTeam1View() => show(false);

    public override void SwitchToTeam2View() => show(true);
}
