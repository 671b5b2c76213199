/*
 * Stores a team's points as they are announced, and writes them to the label after a delay that
 * starts when the item is enabled.
 */
namespace Zarvel.Game.Hud;

/// <summary>One team's points, which change only a moment after they have come into view.</summary>
public sealed class UIEndRoundTeamPointItem : BusComponent
{
    const float DelaySeconds = 2;

    public required Label _points;
    public required Panel _background;
    public required Colour _teamBlueColor, _teamRedColor;
    public Ownership _team;
    int _nextPoints;

    [Subscribe]
    public void OnYardPointsUpdated(YardPointsUpdatedEvent e)
    {
        // Without a team there is no telling which points to take, so the event is passed over.
        if (_team != Ownership.Neutral)
            _nextPoints = _team == Ownership.Team1 ? e.BlueTeamPoints : e.RedTeamPoints;
    }

    public void SetTeam(Ownership team)
    {
        _team = team;
        if (team != Ownership.Neutral)
            _background.Colour = team == Ownership.Team1 ? _teamBlueColor : _teamRedColor;
    }

    public void PlayeNextPointsAnimation()
    {
        // Drops a pending change, so that only one is ever waiting. The points are read when the
        // delay ends, so those that arrive meanwhile are shown too.
        StopRoutines();
        this.RunAfter(DelaySeconds, () => _points.Set(_nextPoints));
    }

    protected override void OnCreated()
    {
        _points.Text = "0";
        base.OnCreated();
    }

    protected override void OnEnabled() => PlayeNextPointsAnimation();

    protected override void OnDisabled() => StopRoutines();
}
