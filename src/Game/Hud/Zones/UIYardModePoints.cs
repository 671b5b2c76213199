namespace Zarvel.Game.Hud;

/// <summary>The points of the local side, always on blue, and of the other.</summary>
public sealed class UIYardModePoints : TeamView
{
    public required Label _playerTeamScore, _enemyTeamScore;
    YardPointsUpdatedEvent _points;
    bool _reverseSides;

    [Subscribe]
    public void OnYardPointsUpdated(YardPointsUpdatedEvent e) => Show(e, _reverseSides);

    public override void SwitchToTeam1View() => Show(_points, reverseSides: false);

    public override void SwitchToTeam2View() => Show(_points, reverseSides: true);

    protected override void OnCreated() => Register(this);

    protected override void OnDestroyed() => UnRegister(this);

    // Who joins a running match hears the points before he knows his side.
    void Show(YardPointsUpdatedEvent points, bool reverseSides)
    {
        (_points, _reverseSides) = (points, reverseSides);
        _playerTeamScore.Set(reverseSides ? points.RedTeamPoints : points.BlueTeamPoints);
        _enemyTeamScore.Set(reverseSides ? points.BlueTeamPoints : points.RedTeamPoints);
    }
}
