namespace Zarvel.Game.Match;

/// <summary>Selects a player on the podium: the first winner at first, then whoever is clicked.</summary>
public sealed class SelectingPlayer : BusComponent
{
    readonly List<Widget> _underFinger = [];
    SummaryPositionManager _positionManager = null!;

    // By the side of the podium, not by the winner's id, so that the other team can also be reached after a draw.
    bool _winnersSelected;

    [Subscribe]
    public void OnPositionsUpdated(SummaryPositionsUpdatedEvent e) =>
        SelectFirst(winners: _positionManager.WinnersPositions.Exists(IsTaken));

    [Subscribe]
    public void OnShowOppositeTeam(ShowOppositeTeamEvent e) => SelectFirst(winners: !_winnersSelected);

    public void SelectePlayer(SummaryPosition? position)
    {
        if (position is null || !IsTaken(position))
            return;

        _winnersSelected = position.WinnersPosition;
        _positionManager.ActivateView(_winnersSelected, !_winnersSelected);
        Post(new SummaryPlayerSelectedEvent(position));
    }

    public void TryToSelectPlayer(Vector2 screenPosition)
    {
        if (Camera.Main?.Ray(screenPosition) is var (origin, direction))
            SelectePlayer(Physics.Cast(origin, direction, float.MaxValue, LayerMask.All).Collider?.Get<SummaryPosition>());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _positionManager = SceneObject.Need<SummaryPositionManager>();
        Controls.FingerClick += OnFingerClick;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Controls.FingerClick -= OnFingerClick;
    }

    static bool IsTaken(SummaryPosition position) => position.User is not null;

    void SelectFirst(bool winners) =>
        SelectePlayer((winners ? _positionManager.WinnersPositions : _positionManager.LoosersPositions).FirstOrDefault());

    void OnFingerClick(Finger finger)
    {
        _underFinger.Clear();
        Canvases.Raycast(finger.Position, _underFinger);
        if (_underFinger.Count == 0)
            TryToSelectPlayer(finger.Position);
    }
}
