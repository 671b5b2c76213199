namespace Zarvel.Playtest;

/// <summary>Runs a fighter straight at random points of the middle zone, whatever is in the way, with short rests between.</summary>
sealed class YardRunner : Component, IFrameStep
{
    const float Touch = 0.35f;

    static readonly LayerMask Fighters = LayerMask.Of(GameLayers.Player);

    readonly List<Vector3> _path = new(1);
    readonly Collider[] _near = new Collider[2];
    PlayerStance _stance = null!;
    Vector3 _lastPosition;
    float _secondsLeft;
    bool _resting = true;

    public float UnitsRun { get; private set; }
    public int FramesCrouched { get; private set; }
    public int FramesAtWalls { get; private set; }
    public int FramesAtFighters { get; private set; }

    /// <summary>He has been off the floor or inside something.</summary>
    public bool Strayed { get; private set; }

    /// <summary>Stops the match's clock, its pay and the bots' minds, and puts a runner on every fighter.</summary>
    public static List<YardRunner> TakeOver(TestMatch match)
    {
        match.RunUntil(() => Scenes.Live<PlayerMovementController>().Length == 8);
        new Pilot(match).WaitForTheFight();
        List<PlayerMovementController> fighters = [.. Scenes.Live<PlayerMovementController>()];
        match.RunUntil(() =>
            fighters.TrueForAll(fighter => fighter.Get<PlayerTeamController>()!.State == PlayerTeamController.PlayerState.Alive));
        match.Mode.Enabled = false;
        Array.ForEach(Scenes.Live<YardZone>().ToArray(), zone => zone.Enabled = false);
        return fighters.ConvertAll(fighter =>
        {
            fighter.Get<BotController>()?.SetAIActive(false);
            fighter.Get<BotLookAroundController>()?.Enabled = false;
            fighter.Get<BotVisionSense>()?.Enabled = false;
            fighter.Teleport(NavMeshPathfinding.SamplePosition(RandomPoint()));
            return fighter.SceneObject.Add(new YardRunner());
        });
    }

    public void FrameStep()
    {
        Count();
        _secondsLeft -= Time.Delta;
        if (_secondsLeft > 0)
            return;

        _resting = !_resting;
        _secondsLeft = _resting ? App.Current.Random.Range(0.2f, 0.8f) : App.Current.Random.Range(1f, 2);
        if (Get<LocalPlayerCameraController>() is { } camera)
            SteerByKey(camera);
        else
            SteerByPath(SceneObject.Need<PlayerPathFollower>());
    }

    protected override void OnStarted() => (_stance, _lastPosition) = (SceneObject.Need<PlayerStance>(), SceneObject.Position);

    static Vector3 RandomPoint() => new(App.Current.Random.Range(-10f, 10), 0, App.Current.Random.Range(-5f, 5));

    void SteerByKey(LocalPlayerCameraController camera)
    {
        Controls.Set("W", !_resting);
        if (!_resting)
            camera.SetRotation((RandomPoint() - SceneObject.Position).Yaw);
    }

    void SteerByPath(PlayerPathFollower follower)
    {
        follower.StopMovement();
        if (_resting)
            return;
        _path.Clear();
        _path.Add(RandomPoint());
        follower.StartMovement(_path, speed: 6, rotateToMovementDirection: true, PlayerPathFollower.GetFollowPathId(), rotationSpeed: 10);
    }

    void Count()
    {
        var position = SceneObject.Position;
        UnitsRun += Vector3.Distance(position, _lastPosition);
        _lastPosition = position;
        var obstacle = SceneObject.Need<ObstacleDetection>();
        FramesCrouched += _stance.CurrentStance.Has(PlayerStance.Stance.Crouching) ? 1 : 0;
        FramesAtWalls += obstacle is { ObstacleFound: true, Distance: < Touch } ? 1 : 0;
        FramesAtFighters += Physics.Overlap(position + Vector3.Up, Touch, Fighters, _near) > 1 ? 1 : 0;
        Strayed |= position.Y is < -0.01f or > 0.35f || obstacle is { ObstacleFound: true, Distance: < 0.1f };
    }
}
