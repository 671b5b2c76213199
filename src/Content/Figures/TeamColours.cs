namespace Zarvel.Content;

/// <summary>
/// Dresses a fighter's model blue on the local player's side and red on the other. Without a local player, team 1 is blue.
/// </summary>
sealed class TeamColours : Component, IFrameStep
{
    PlayerTeamController? _team;
    Figure _figure = null!;

    // Either side may join its team long after the model is there, and looking costs less than listening.
    public void FrameStep()
    {
        var blueTeam = LocalPlayerTeamController.LocalController is { JoinedTeam: true } local ? local.TeamId : 1;
        var friendly = !_team!.JoinedTeam || _team.TeamId == blueTeam;
        if (friendly != _figure.Friendly)
            _figure.Friendly = friendly;
    }

    protected override void OnCreated()
    {
        _team = Get<PlayerTeamController>(In.Parents, inactive: true);
        _figure = SceneObject.Need<Figure>();
        Enabled = _team is not null;
        if (Enabled)
            FrameStep();
    }
}
