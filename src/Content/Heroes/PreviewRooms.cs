namespace Zarvel.Content;

/// <summary>The rooms that are loaded beside the main menu, each with three heroes, and the menu's cameras on them.</summary>
public static class PreviewRooms
{
    public static void Register()
    {
        Scenes.Register("Scenes/Player - Base Room", scene =>
        {
            scene.Add(new BaseRoomInstaller());
            Build(scene, "base-room");
        });
        Scenes.Register("Scenes/Player - Tournament Room", scene => Build(scene, "tournament-room"));
    }

    /// <summary>
    /// For the main menu's scene: the cameras on their pivot, which a drag turns, and the manager that changes the rooms.
    /// </summary>
    public static SceneObject Cameras(ArmoryCameraController armory)
    {
        var room = Room.Named("client");
        var look = room.Camera("Look").Create();
        var transition = room.Camera("Transition").Create();
        transition.Enabled = false;
        var pivot = new SceneObject("CameraPivot") { look, transition };
        var touch = new TouchRotate { DegreesPerInch = 30, DecelerationSpeed = 240, MaxRotationSpeed = 240 };
        touch.SetTarget(pivot);
        return new SceneObject("Preview")
        {
            pivot,
            touch,
            new CharacterPreviewManager
            {
                _lookAroundCamera = look, _transitionCamera = transition, _cameraPivot = pivot, _touchRotate = touch,
            },
            new MainClientCameraController { _defaultCameras = pivot, _armoryCameraController = armory },
        };
    }

    static void Build(Scene scene, string name)
    {
        var room = Room.Named(name);
        scene.Add(room.Create(withIncluded: false));
        foreach (var priority in Enum.GetValues<HeroMainMenuPreview.HeroPriority>())
            scene.Add(Place(room.Spot($"{priority}").Create(), priority));
    }

    static SceneObject Place(SceneObject spot, HeroMainMenuPreview.HeroPriority priority)
    {
        var box = new Collider { Centre = Vector3.Up, Half = new(0.45f, 1, 0.45f) };
        var tap = new ColliderTapDetect { _target = box };
        var open = new OpenHeroDetailsOnClick { _colliderTapDetect = tap };
        spot.Add(new SceneObject("Tap") { box, tap, open }).Active = false;
        spot.Add(new Canvas("Badge", CanvasOrder.WorldMarks) { Badge(spot, out var badge).Hidden() });
        spot.Add(new HeroMainMenuPreview
        {
            _priority = priority, _openHeroDetailsOnClick = open, _heroDetails = badge,
            _modelContainer = spot.Add(new SceneObject("Model")),
        });
        return spot;
    }

    static Panel Badge(SceneObject spot, out UIMainMenuHeroDetails badge) =>
        new(Theme.GlassStrip, At.Top(h: 40), Flow.Row, gap: 10, pad: (20, 0))
        {
            new Label(Theme.H3.Sized(22)).As(out var name),
            new Label(Theme.Score.Sized(24).Coloured(Theme.Volt)).As(out var level),
            new Icon(Icons.TriUp, 18, Theme.Green).As(out var levelUp),
            new UIMainMenuHeroDetails { _nameText = name, _levelText = level, _levelUpIcon = levelUp }.As(out badge),
            new WorldMark(spot, new Vector3(0, -0.12f, 0)),
        };
}
