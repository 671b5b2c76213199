namespace Zarvel.Content;

/// <summary>The heroes' room: every hero in a niche, his name above him and the way to his next level at his feet.</summary>
public static class HeroesRoomScene
{
    /// <summary>A chosen spot steps to its own left. Turned by so much, that is towards the camera.</summary>
    const float SpotTurn = -90;

    static Room Room => Room.Named("heroes-room");

    static ScreenTexts Texts => ScreenTexts.Of(ScenePaths.HeroesListRoom);

    public static void Register() => Scenes.Register(ScenePaths.HeroesListRoom, Build);

    /// <summary>The room opens at a click, with no fade behind which its scenery could be made.</summary>
    public static void BuildAhead() => Task.Run(() => Room.Picture);

    static void Build(Scene scene)
    {
        scene.Add(new CommonSceneInstaller());
        scene.Add(new HeroesListRoomInstaller { _uiCamera = scene.Add(new Camera()) });
        scene.Add(Room.Create());
        var unlocked = RoomKit.Subtitle(Texts["Hint"]).Holding(new UIUnlockedHeroesText());
        scene.Add(new Canvas("Heroes", CanvasOrder.Menu)
        {
            RoomKit.Header(out var back, RoomKit.Title(Texts["Title"]), unlocked),
            RoomKit.Coins(),
            RoomKit.Steps(out var previous, out var next),
        });
        scene.Add(new HeroesListRoomController
        {
            _backButton = back.Holding(new BackKeyButton()),
            _previousButton = previous,
            _nextButton = next,
            _modelSpawnPoints = Array.ConvertAll(Room.Spots, spot => Spot(scene, spot)),
            _cameraPivot = scene.Add(new SceneObject("CameraPivot") { Room.Camera("Pivot").Create() }),
            _touchRotate = scene.Add(new TouchRotate { DegreesPerInch = 90, DecelerationSpeed = 300 }),
            _heroDetailsTemplate = new("HeroPanel", Panel),
            _tutorialStarter = scene.Add(MenuTutorials.Starter("HeroesList")),
        });
    }

    static CharacterPreviewSpawn Spot(Scene scene, RoomSpot spot)
    {
        var niche = scene.Add(new SceneObject($"Niche {spot.Name}") { LocalPosition = spot.At });
        var stepping = niche.Add(new SceneObject("Turned") { LocalAngles = new(0, SpotTurn, 0) }).Add(new SceneObject("Spot"));
        return stepping.Add(new CharacterPreviewSpawn
        {
            _characterParent = stepping.Add(new SceneObject("Hero") { LocalAngles = new(0, spot.Turn - SpotTurn, 0) }),
            _selectionSpotLight = niche.Add(Room.SelectionLamp!.Create()),
        });
    }

    static SceneObject Panel()
    {
        var box = new Collider { Centre = Vector3.Up, Half = new(0.55f, 1, 0.45f) };
        var tap = new ColliderTapDetect { _target = box };
        var panel = new SceneObject("HeroPanel") { box, tap };
        panel.Add(new Canvas("HeroPanel", CanvasOrder.Menu + 1)
        {
            new Panel(Theme.GlassStrip, At.Bottom(h: 48), Flow.Row, gap: 12, pad: (24, 0))
            {
                new Label(Theme.H3).As(out var name),
                new Label(Theme.Score.Sized(28).Coloured(Theme.Volt)).As(out var level),
                new Icon(Icons.Lock, 20, Theme.Mid).As(out var locked),
                new WorldMark(panel, new Vector3(0, 1.88f, 0)),
            },
            new Column(at: At.Top(), cross: Side.Centre)
            {
                new Button(Theme.QuietButton, at: At.Sized(240, 68))
                    .Holding(HeroParts.Cards(Texts["Cards"], out var cards).Placed(At.Centre(184)))
                    .Named("Cards")
                    .As(out var cardsButton),
                HeroParts.UpgradeButton(Texts, 240, 68, out var upgrade),
                new WorldMark(panel, new Vector3(0, -0.1f, 0)),
            },
        });
        panel.Add(new UIHeroesListRoomHeroDetails
        {
            _nameText = name, _levelText = level, _lockedMark = locked, _cardsCost = cards, _cardsButton = cardsButton,
            _upgradeButton = upgrade, _colliderTapDetect = tap,
        });
        return panel;
    }
}
