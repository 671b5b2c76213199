namespace Zarvel.Game.Player;

/// <summary>Marks where the running slide ends and where the next two of its chain will, each on the shoulder taken there.</summary>
public sealed class ComboVisualizer : BusComponent
{
    const int Markers = 3;
    const float WallTestHeight = 0.5f;
    const float TestShownSeconds = 3;

    public required LayerMask _wallRaycastMask;
    public required Template _visualizerTemplate;
    public required CoverSearchSettingsSO _coverSearchSettings;
    [Inject] InputSettingsSO _inputSettings = null!;
    readonly SceneObject[] _visualizers = new SceneObject[Markers];
    IReadOnlyList<CoverMoveData> _combo = [];
    CoverMoveData _destination;
    Vector3 _lookDirection;
    int _shoulderDirection = 1;

    [Subscribe]
    public void OnSlideMovementUpdated(SlideMovementUpdatedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;

        (_destination, _combo, _lookDirection, _shoulderDirection) = (e.Destination, e.Combo, e.LookDirection, e.ShoulderDirection);
        Redraw();
    }

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId || e.Stance.ShoulderDirection() == _shoulderDirection)
            return;

        _shoulderDirection = e.Stance.ShoulderDirection();
        Redraw();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        for (var i = 0; i < Markers; i++)
            _visualizers[i] = _visualizerTemplate.Create(SceneObject, active: false);
    }

    void Redraw()
    {
        var shown = _coverSearchSettings.DrawComboVisualization && !_destination.IsNull() ? 1 + _combo.Count : 0;
        for (var i = 0; i < Markers; i++)
        {
            _visualizers[i].Active = i < shown;
            if (i < shown)
                Place(_visualizers[i], (i == 0 ? _destination : _combo[i - 1]).Destination);
        }
    }

    void Place(SceneObject marker, Vector3 at)
    {
        marker.Pose = new(at, Quaternion.LookRotation(-_lookDirection));
        var shoulder = TestForWall(at, turn: -90) ? 1 : TestForWall(at, turn: 90) ? -1 : _shoulderDirection;
        marker.LocalScale = marker.LocalScale with { X = shoulder };
    }

    /// <summary>Shows for a while where it has looked.</summary>
    bool TestForWall(Vector3 at, float turn)
    {
        var side = Quaternion.Euler(0, turn, 0) * _lookDirection;
        var from = at + Vector3.Up * WallTestHeight;
        var test = new Line { Points = { from, from + side.Normalized * _inputSettings.DistanceToSideWalls } };
        Scenes.Active.Add(new SceneObject("Wall Test") { test }).Destroy(after: TestShownSeconds);
        return Physics.Cast(from, side, _inputSettings.DistanceToSideWalls, _wallRaycastMask).Found;
    }
}
