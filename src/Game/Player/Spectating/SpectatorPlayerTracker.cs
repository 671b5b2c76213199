namespace Zarvel.Game.Player;

/// <summary>Lets the spectator glide after a player, until the stick takes him away.</summary>
public sealed class SpectatorPlayerTracker : SteeredComponent, IFrameStep
{
    const float FollowSpeed = 20;
    const float StickDeadZone = 0.1f;

    readonly List<PlayerTeamController> _tmpPlayers = [];

    public LayerMask WallMask { get; init; }

    public PlayerTeamController? CurrentPlayerTeamController { get; private set; }

    [Subscribe]
    public void OnSpectatePlayer(SpectatePlayerEvent e) => SepctatePlayer(e.PlayerTeamController);

    [Subscribe]
    public void OnSpectateNextPlayer(SpectateNextPlayerEvent e) => TrySpectateNextPlayer();

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        if (e.PlayerTeamController != CurrentPlayerTeamController)
            return;
        StopTrackingPlayer();
        TrySpectateNextPlayer();
    }

    [Subscribe]
    public void OnMoveJoystick(MoveJoystick e)
    {
        if (e.Value.Length() > StickDeadZone)
            StopTrackingPlayer();
    }

    public void TrySpectateNextPlayer()
    {
        _tmpPlayers.Clear();
        Scenes.FindAll(_tmpPlayers, inactive: false);
        _tmpPlayers.RemoveAll(static player => !player.Vitals.IsAlive);
        if (_tmpPlayers.Count == 0)
            return;

        var followed = CurrentPlayerTeamController is null ? -1 : _tmpPlayers.IndexOf(CurrentPlayerTeamController);
        SepctatePlayer(_tmpPlayers[(followed + 1) % _tmpPlayers.Count]);
        Post(new SetSpectatorCameraTypeEvent(SpectatorCameraType.Tpp));
    }

    public void SepctatePlayer(PlayerTeamController playerTeamController)
    {
        CurrentPlayerTeamController = playerTeamController;
        Glide(seconds: 0);
        Post(new SpectatingPlayerEvent(playerTeamController));
    }

    public void StopTrackingPlayer()
    {
        CurrentPlayerTeamController = null;
        Post(new SetSpectatorCameraTypeEvent(SpectatorCameraType.Fpp));
    }

    protected override void OnSteeringStarted() => TrySpectateNextPlayer();

    void IFrameStep.FrameStep()
    {
        if (SteeredHere)
            Glide(Time.Delta);
    }

    /// <summary>A glide through a wall would show its inside, so that way is cut short.</summary>
    void Glide(float seconds)
    {
        if (CurrentPlayerTeamController is not { } followed || !followed.Exists())
            return;
        var (from, to) = (SceneObject.Position, followed.SceneObject.Position);
        var blocked = Physics.Line(to + Vector3.Up, from + Vector3.Up, WallMask).Found;
        SceneObject.Position = blocked ? to : Vector3.LerpClamped(from, to, seconds * FollowSpeed);
    }
}
