namespace Zarvel.Game.Match;

/// <summary>Switches all of the scene's team views to the local player's side.</summary>
public sealed class TeamViewController : BusComponent
{
    List<TeamView> _teamViews = [];

    /// <summary>The team whose view is applied.</summary>
    public int TeamView { get; private set; }

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => SetTeamView(e.TeamId);

    public void SetTeamView(int team)
    {
        TeamView = team;
        foreach (var view in _teamViews)
        {
            if (team == 2)
                view.SwitchToOppositeTeam();
            else
                view.SwitchToOriginalTeam();
        }
    }

    protected override void OnCreated()
    {
        _teamViews = Scenes.FindAll<TeamView>();
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        if (LocalPlayerTeamController.LocalController is { } local)
            SetTeamView(local.TeamId);
    }
}
