namespace Zarvel.Game.Player;

/// <summary>Tells the guide strips below it where the local player is, and turns their pattern round when he looks homewards.</summary>
public sealed class PathManager : BusComponent, IFrameStep
{
    const int RedTeam = 2;

    readonly List<PathController> _pathControllers = [];
    SceneObject? _pointer;
    bool _isFacingForward = true;
    int _currentPlayerTeam;

    /// <summary>Strips show within this distance of the player.</summary>
    public float Radius { get; init; } = 5;

    public required SceneObject BlueTeamDirectionBase { get; init; }
    public required SceneObject RedTeamDirectionBase { get; init; }

    protected override void OnCreated()
    {
        SceneObject.GetAll(_pathControllers, In.Children);
        base.OnCreated();
    }

    [Subscribe]
    public void OnPlayerSet(LocalPlayerSetToTeamEvent joined)
    {
        _pointer = joined.LocalController.SceneObject;
        SetTeam(joined.TeamId);
    }

    public void SetTeam(int team) => _currentPlayerTeam = team;

    public void FrameStep()
    {
        if (!_pointer.Exists())
            return;

        var position = _pointer.Position;
        var facingForward = IsFacingForward(position);
        foreach (var strip in _pathControllers)
        {
            if (facingForward != _isFacingForward)
                strip.ChangeDirMaterial(facingForward ? 0 : 1);
            strip.UpdateMaterial(position, Radius);
        }

        _isFacingForward = facingForward;
    }

    bool IsFacingForward(Vector3 position)
    {
        var home = _currentPlayerTeam == RedTeam ? RedTeamDirectionBase : BlueTeamDirectionBase;
        return Camera.Main is { } camera ? Vector3.Angle(camera.SceneObject.Forward, home.Position - position) >= 90 : _isFacingForward;
    }
}
