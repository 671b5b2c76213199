namespace Zarvel.Content;

/// <summary>The scene after a match: both teams on their podiums, the result, and the comparison of two players.</summary>
public static class SummaryScene
{
    public const string Path = "Scenes/Ending";

    const int PlacesASide = 4;
    const float PanelWidth = 600;

    /// <summary>Narrower than the gap between two places, so that no name reaches its neighbour.</summary>
    const float PlateWidth = 204;

    /// <summary>Above the feet, in the world: over every hat, and under the score on the highest place.</summary>
    const float PlateHeight = 2;

    static ScreenTexts Texts => ScreenTexts.Of(Path);

    public static void Register() => Scenes.Register(Path, Build);

    static void Build(Scene scene)
    {
        // There it only holds the players' objects.
        if (Device.IsDedicatedServer)
            return;

        var room = Room.Named("summary");
        scene.Add(new SceneObject("Installers") { new CommonSceneInstaller(), new SummaryInstaller() });
        scene.Add(new Camera());
        scene.Add(room.Create());

        // The view of the first winner holds until somebody is selected.
        scene.Add(room.Camera("Winner0").Create());
        for (var index = 0; index < PlacesASide; index++)
        {
            scene.Add(Place(room, winners: true, index));
            scene.Add(Place(room, winners: false, index));
        }

        scene.Add(new SceneObject("Summary")
        {
            new SummaryManager(), new SummaryPositionManager(), new SelectingPlayer(), new SummaryCameraManager(),
        });
        scene.Add(Screen());
    }

    static SceneObject Place(Room room, bool winners, int index)
    {
        var side = winners ? "Winner" : "Loser";
        var spot = room.Spot($"{side} {index}");
        var place = spot.Create();
        var plate = new Panel(Theme.Glass, At.Bottom(w: PlateWidth), Flow.Column, pad: (16, 8))
        {
            new Row(10)
            {
                new Label(Theme.Score.Sized(26)).As(out var number),
                new Label(Theme.Strong, at: At.Sized(0)) { Ellipsis = true, ShrinksTo = 0.8f }.Grown().As(out var name),
            },
            new Row(8)
            {
                new Icon(Icons.ThumbUp, 18, Theme.Mid),
                new Label(Theme.Strong.Sized(20).Coloured(Theme.Mid)).Grown().As(out var fame),
                new Row(6)
                {
                    new Icon(Icons.Crown, 22, Theme.Gold), new Label(Theme.H3.Sized(20).Coloured(Theme.Gold), Texts["Mvp"]),
                }.As(out var mvp),
            },
            new WorldMark(place, Vector3.Up * PlateHeight),
        };
        var content = new Canvas("Content", CanvasOrder.WorldMarks) { plate };
        var position = place.Add(new SummaryPosition
        {
            Index = index, WinnersPosition = winners, _blueTeamColor = Theme.BlueHi, _redTeamColor = Theme.RedHi,
            _nickNametext = name, _placetext = number, _fametext = fame, _mvpIcon = mvp, _content = content.SceneObject,
        });
        if (winners)
            place.Add(new SummaryWinnersMaterialObjectManager());
        place.Add(content);
        place.Add(new SelectionMark(place, plate));
        place.Add(new Collider { Centre = Vector3.Up * 1.2f, Half = new(0.65f, 1.2f, 0.6f) });
        place.Add(new StageSpot { Pose = spot.Pose, IsFriendly = () => position.OnLocalTeam });
        room.Camera($"{side}{index}").Create(active: false).SceneObject.SetParent(place, keepWorldPose: true);
        return place;
    }

    static Canvas Screen() => new("SummaryScreen", CanvasOrder.Menu)
    {
        new Panel(new Look(Theme.Ink9.WithAlpha(0.7f), Theme.Ink9.WithAlpha(0)), At.FillTop(240)),
        Result(),
        StatsPanel.Create(At.TopRight(Theme.MenuMargin, Theme.MenuMargin, PanelWidth), out var stats, closable: false)
            .Holding(
                new Label(Theme.Small.Coloured(Theme.Low), Texts["Hint"], align: Side.Centre),
                new Label(Theme.Small.Coloured(Theme.Low), Texts["NoFame"], align: Side.Centre).Hidden().As(out var fameNote),
                new UIPlayerSummaryStats()),
        Kit.Main(Texts["Ok"], h: 96).Placed(At.BottomRight(Theme.MenuMargin, 48, PanelWidth, 96)).As(out var ok)
            .Holding(new EnterKeyButton()),
        OtherTeamButton(),
        new UISummaryRanking { _playerStats = stats, _okButton = ok, _fameNote = fameNote },
    };

    static Row Result() => new(32, At.TopLeft(Theme.MenuMargin + 8, 40))
    {
        Sign(Texts["Victory"], Theme.BlueHi, Theme.Blue).As(out var victory),
        Sign(Texts["Defeat"], Theme.RedHi, Theme.Red).As(out var defeat),
        new Row(-16) { Score(out var own), Score(out var other) },
        new UISummaryVictory { _victorySign = victory, _defeatSign = defeat, _localTeam = own, _enemyTeam = other },
    };

    static Label Sign(string text, Colour foot, Colour glow) =>
        new Label(Theme.Mega with { Size = 148, Foot = foot, Halo = new Halo(glow.WithAlpha(0.7f), 22) }, text).Hidden();

    static Widget Score(out UISummaryTeamScore score) => new(At.Sized(136, 92))
    {
        new Panel(Theme.BlueSide, At.Fill()).Hidden().As(out var blue),
        new Panel(Theme.RedSide, At.Fill()).Hidden().As(out var red),
        new Label(Theme.Score.Sized(72), at: At.Centre()).As(out var points),
        new UISummaryTeamScore { _team1View = blue, _team2View = red, _scoreTexts = [points] }.As(out score),
    };

    static Button OtherTeamButton() =>
        new Button(Theme.QuietButton, at: At.BottomLeft(Theme.MenuMargin, 48, h: 64))
        {
            Flow = Flow.Row, Cross = Side.Centre, Gap = 12, Pad = (28, 0),
        }
            .As(out var button)
            .Holding(
                new Panel(Look.Plain.Round(), At.Sized(34, 34)) { new Icon(Icons.Left, 18, Theme.Hi).As(out var arrow) }.As(out var circle),
                new Label(Theme.QuietButton.Text, Texts["OtherTeam"]),
                new UISummaryShowTeamButton
                {
                    _blueColor = Theme.Blue, _redColor = Theme.Red, _arrow = arrow, _circle = circle, _button = button,
                });
}
