namespace Zarvel.Game.Match;

/// <summary>Marks a team: built for a player of team 1 and switched for one of team 2, so that one's own side always looks alike.</summary>
public abstract class TeamView : Component
{
    public Ownership OriginalTeam { get; set; } = Ownership.Team1;

    public void SwitchToOriginalTeam() => SwitchTo(OriginalTeam);

    public void SwitchToOppositeTeam() => SwitchTo(OriginalTeam.Opposite());

    public abstract void SwitchToTeam1View();

    public abstract void SwitchToTeam2View();

    void SwitchTo(Ownership team)
    {
        if (team == Ownership.Team1)
            SwitchToTeam1View();
        else if (team == Ownership.Team2)
            SwitchToTeam2View();
    }
}
