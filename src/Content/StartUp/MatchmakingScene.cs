namespace Zarvel.Content;

/// <summary>The search for a match, in front of a slow flight down the arena that it will be played in.</summary>
public static class MatchmakingScene
{
    const float FlightSeconds = 12;

    public static void Register()
    {
        Scenes.Register(ScenePaths.Matchmaking, Build);
        AddPreview(ScenePreviewImageLoader.DefaultImageName, Arena.All[0]);
        foreach (var arena in Arena.All)
        {
            foreach (var path in arena.Scenes.Values)
                AddPreview(Path.GetFileName(path), arena);
        }
    }

    /// <summary>The same search as a dialogue over the menu.</summary>
    public static Widget Dialogue(ScreenTexts texts) => new Dialog(closeOnBack: false)
    {
        new Row(28)
        {
            Stopwatch(out var timer),
            new Column(4) { Kit.Caption("").As(out var queue), new Label(Theme.H1).As(out var state) },
        },
        new Row(main: Side.End) { Kit.Quiet(texts["Cancel"], Icons.Close).As(out var cancel) },
        new MatchmakingActivity
        {
            _cancelButton = cancel, _timerText = timer, _stateText = state, _queueText = queue,
            _lookingText = texts["Looking"], _foundText = texts["Found"], _failedText = texts["Failed"],
        },
    };

    static void AddPreview(string name, Arena arena) =>
        Resources.Add(new Template(ScenePreviewImageLoader.DirectoryName + name, () => Preview(arena)));

    static void Build(Scene scene)
    {
        var texts = ScreenTexts.Of(ScenePaths.Matchmaking);
        scene.Add(new CommonSceneInstaller());
        scene.Add(new Camera());
        scene.Add(new Canvas("Matchmaking", CanvasOrder.Menu)
        {
            Backdrop.Ground().Holding(Backdrop.Logo(At.Centre(y: 90), size: 0.7f)).As(out var background),
            new Panel(new Look(Theme.Ink9.WithAlpha(0), Theme.Ink9), At.FillBottom(680)),
            new Row(22, At.BottomRight(Theme.MenuMargin, 200))
            {
                new Label(Theme.H2.Haloed(), texts["Searching"]),
                Stopwatch(out var timer),
            }.As(out var searching),
            new Panel(Theme.MainButton.Rest, At.BottomRight(Theme.MenuMargin, 208, h: 88), Flow.Row, gap: 16, pad: (48, 0))
            {
                new Icon(Icons.Play, 34, Theme.Ink9),
                new Label(Theme.H1.Coloured(Theme.Ink9), texts["Loading"]),
            }.Hidden().As(out var loading),
            new Panel(Theme.Hi.WithAlpha(0.18f), At.FillBottom(2, 150, Theme.MenuMargin)),
            LoadingTips.Create(At.BottomLeft(Theme.MenuMargin, 66)),
            Kit.Quiet(texts["Cancel"], Icons.Close).Placed(At.BottomRight(Theme.MenuMargin, 54, h: 56)).As(out var cancel),
            new MatchmakingSceneController
            {
                _timerText = timer, _matchmakingProgress = searching, _loadingBar = loading, _matchmakingBackground = background,
                _cancelButton = cancel, _failedText = texts["Failed"], _nobodyFoundText = texts["NobodyFound"],
            },
        });
    }

    static Panel Stopwatch(out UITimerText timer) => new Panel(Theme.Ring(5), At.Sized(104, 104))
    {
        Spinner(),
        new Label(Theme.Score.Sized(52), "0", At.Centre(), align: Side.Centre).As(out var seconds),
        new UITimerText { _timerText = seconds }.As(out timer),
    }.With(ring => ring.Colour = Theme.Hi.WithAlpha(0.2f));

    static Panel Spinner() => new Panel(Theme.Ring(5), At.Fill()) { Colour = Theme.Volt, Fill = 0.3f, FillFrom = FillFrom.Clockwise }
        .With(arc => arc.Add(new Motion(seconds => arc.Rotation = -300 * seconds)));

    static SceneObject Preview(Arena arena)
    {
        var eye = new SceneObject("Eye") { new VirtualCamera { Fov = 48, BlendSeconds = 0 } };
        return new SceneObject(arena.Name)
        {
            ArenaLook.Create(arena),
            eye,
            new Motion(seconds => Fly(eye, Maths.Clamp01(seconds / FlightSeconds))),
            new Canvas("Arena", CanvasOrder.Menu + 1)
            {
                new Column(4, At.BottomLeft(Theme.MenuMargin, 184, 1200))
                {
                    new Label(Theme.Mega.Haloed(), arena.Name),
                    new Label(Theme.Body.Sized(28).Coloured(Theme.Hi).Haloed(), arena.About, wrap: true),
                },
            },
        };
    }

    static void Fly(SceneObject eye, float share)
    {
        eye.Position = Vector3.Lerp(new Vector3(-7, 5.2f, -42), new Vector3(-3, 4.8f, -37), share);
        eye.LookAt(Vector3.Lerp(new Vector3(2, -1, -10), new Vector3(0, -1, 0), share));
    }

    /// <summary>Moves something by the real seconds since it appeared.</summary>
    sealed class Motion(Action<float> show) : Component, IFrameStep
    {
        float _seconds;

        public void FrameStep() => show(_seconds += Time.RealDelta);
    }
}
