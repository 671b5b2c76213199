namespace Zarvel.Content;

/// <summary>The main camera of a match and its three rigs: playing, dead and spectating.</summary>
public static class MatchCameras
{
    /// <summary>Where the view waits until there is a fighter to follow.</summary>
    static readonly Pose Overview = new(new Vector3(0, 14, -30), Quaternion.Euler(25, 0, 0));

    static ShoulderCameras Shoulder => Values.Get<ShoulderCameras>(nameof(TPPSubCameraController));

    /// <summary>All rigs start active: one that was never created would miss the news of the fighter's model.</summary>
    public static SceneObject Create()
    {
        var (spectator, death, player) = (SpectatorRig(), DeathRig(), PlayerRig());
        var cameras = new SceneObject("Cameras")
        {
            new SceneObject("Main Camera") { new Camera(), new CameraOutliner() },
            spectator,
            death,
            player,
            new CameraController
            {
                CameraControllers =
                    [new(PlayerSpawnType.Player, player), new(PlayerSpawnType.Spectator, spectator), new(PlayerSpawnType.DeathCam, death)],
            },
        };
        cameras.Pose = Overview;
        return cameras;
    }

    static SceneObject PlayerRig()
    {
        var eyes = Lens("Eyes", nameof(FPPSubCameraController), "_fppCamera");
        var firstPerson = new FPPSubCameraController { FppCamera = eyes };
        var thirdPerson = new TPPSubCameraController();
        var choice = Values.Get<CameraChoice>(nameof(CameraStatesController));
        var cameras = Shoulder.Cameras.ToDictionary(camera => camera.Key, camera => Create(camera.Key, camera.Value));
        var overShoulder = new SceneObject("Third Person") { thirdPerson };
        foreach (var (name, camera) in cameras)
            overShoulder.Add(camera.SceneObject).Active = name == choice.DefaultCamera;

        return new SceneObject("Player Rig")
        {
            new SceneObject("First Person") { firstPerson, eyes },
            overShoulder,
            new PlayerCameraModeController { FppCameraController = firstPerson, TppCameraController = thirdPerson },
            new CameraStatesController
            {
                TppSubCameraController = thirdPerson,
                DefaultCamera = cameras[choice.DefaultCamera],
                States = [.. choice.States.Select(state => state.For(cameras[state.Camera]))],
            },
        };
    }

    static SceneObject DeathRig()
    {
        var camera = Lens("Death Camera", nameof(DeathSubCameraController), "_deathVirtualCamera");
        camera.FacesFollowed = true;
        return new SceneObject("Death Rig") { camera, new DeathSubCameraController { DeathVirtualCamera = camera } };
    }

    static SceneObject SpectatorRig()
    {
        var flying = Lens("Flying", nameof(SpectatorSubCameraController), "_fppCamera");
        var following = Lens("Following", nameof(SpectatorSubCameraController), "_tppCamera");
        var chooser = new SpectatorSubCameraController { FppCamera = flying, TppCamera = following };
        return new SceneObject("Spectator Rig") { flying, following, chooser };
    }

    static VirtualCamera Lens(string name, string controller, string field) => Create(name, Values.Named<Placement>(field, controller));

    static VirtualCamera Create(string name, Placement placement)
    {
        var holder = new SceneObject(name);
        var camera = holder.Add(new VirtualCamera
        {
            Shoulder = new Vector2(placement.Side, placement.Up),
            Distance = placement.Distance,
            Fov = placement.Fov,
            WallMask = Shoulder.WallMask,
            EdgeMask = Shoulder.EdgeMask,
            WallRadius = Shoulder.WallRadius,
            NoiseDegrees = Shoulder.NoiseSettings.Degrees,
            NoiseHertz = Shoulder.NoiseSettings.Hertz,
        });
        var usualBlend = TPPSubCameraController.IsAimCamera(camera) ? Shoulder.AimBlendSeconds : Shoulder.BlendSeconds;
        camera.BlendSeconds = placement.BlendSeconds ?? usualBlend;
        if (placement.LeanOutOffset)
            holder.Add(new LeanOutCameraOffset());
        return camera;
    }

    /// <summary>An aim camera gets its distance and field of view from the weapon.</summary>
    sealed record Placement
    {
        public float Side { get; init; }
        public float Up { get; init; }
        public float Distance { get; init; }
        public float Fov { get; init; } = 54;
        public float? BlendSeconds { get; init; }
        public bool LeanOutOffset { get; init; }
    }

    sealed record Noise
    {
        public required float Degrees { get; init; }
        public required float Hertz { get; init; }
    }

    sealed record ShoulderCameras
    {
        public Dictionary<string, Placement> Cameras { get; init; } = [];
        public required float BlendSeconds { get; init; }
        public required float AimBlendSeconds { get; init; }
        public required float WallRadius { get; init; }
        public LayerMask WallMask { get; init; }
        public LayerMask EdgeMask { get; init; }
        public required Noise NoiseSettings { get; init; }
    }

    sealed record CameraChoice
    {
        public string DefaultCamera { get; init; } = "";
        public CameraState[] States { get; init; } = [];
    }

    sealed record CameraState
    {
        public string Camera { get; init; } = "";
        public Dictionary<string, bool> Booleans { get; init; } = [];

        public CameraStatesController.State For(VirtualCamera camera) =>
            new(camera, [.. Booleans.Select(condition => new CameraStatesController.BoolValue(condition.Key, condition.Value))], []);
    }
}
