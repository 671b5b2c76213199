namespace Zarvel.Testing;

/// <summary>The program from its first scene on, used as a person uses it: by clicking on what the screen shows.</summary>
public sealed class TestProgram : TestGame
{
    /// <param name="utcNow">When the program is started; the system's time if none.</param>
    public TestProgram(
        string? folder = null, int seed = 1, Func<AppSetup, AppSetup>? change = null, DateTime? utcNow = null, bool tutorials = false,
        bool online = false)
        : base(seed, folder, change, before: () => Arrange(utcNow, online), tutorials) =>
        Scenes.Load(ScenePaths.ClientInit);

    /// <summary>The program's real time after which a step throws, so that a player who clicks in circles is found.</summary>
    public double Deadline { get; set; } = double.PositiveInfinity;

    /// <summary>Whether the menu shows its room and a click on Play would arrive.</summary>
    public bool MenuIsUsable => Scenes.Get(ScenePaths.Client) is { } menu
        && menu.Context.Get<CharacterPreviewScene>().LoadedScene is not null
        && Reachable("Play") is { } play && play.Get<Activity>(In.Parents) is null;

    /// <summary>What the player has to show for his matches.</summary>
    public Career Career => new(
        Get<UserDataService>().Coins,
        UserRepresentation.Instance.User.Fame,
        Get<LeagueManager>().UserRow!.Ranking.Rank,
        Json.Write(Get<IMatchHistory>().State),
        UserRepresentation.Instance.User.UserName);

    /// <summary>Whatever comes up on the way is waved away: a climb, a day's end, what a match has brought.</summary>
    public void RunToMenu()
    {
        // Between two things that the menu has queued it is free for a frame or two.
        for (var calmFrames = 0; calmFrames < 4; Step())
        {
            calmFrames = MenuIsUsable ? calmFrames + 1 : 0;
            RunUntil(MayAct);
            if (!MenuIsUsable)
                Click(WayOn()!);
        }

        bool MayAct() => MenuIsUsable || WayOn() is not null;

        static Button? WayOn() => Reachable("GoOn") ?? (Scenes.Find<ArmoryManager>() is { IsFocused: true } ? Reachable("Back") : null);
    }

    /// <summary>Waits until the menu has had its say: hints run out unheeded, and what opens by itself is closed.</summary>
    public void SettleInMenu(Action<UITutorialHint>? read = null)
    {
        const float QuietSeconds = 2;
        var (quietSince, lastCard) = (Time.RealNow, default(UITutorialHint));
        RunUntil(seconds: 180, what: "the menu comes to rest", holds: () =>
        {
            if (Pupil.Card is { } card && card != lastCard)
                read?.Invoke(lastCard = card);
            if (!MenuIsUsable || Get<TutorialStarter>().IsRunning)
                quietSince = Time.RealNow;
            if (Scenes.Find<ArmoryManager>() is { IsFocused: true } || Scenes.Live<Activity>().Length > 0)
            {
                Run(0.5f);
                if (Reachable("GoOn") is { } on)
                    Click(on);
                else
                    Tap("Escape");
                Run(0.5f);
            }
            return Time.RealNow > quietSince + QuietSeconds;
        });
    }

    public override void Step(int frames = 1)
    {
        base.Step(frames);
        if (double.IsFinite(Deadline) && Time.RealNow > Deadline)
            throw new TimeoutException($"Still at it after the deadline, in {Scenes.Active.Path}.");
    }

    /// <summary>In every arena one point wins, and the clock runs out after so many seconds.</summary>
    public static void ShortenMatches(int seconds)
    {
        var settings = Values.Named<YardModeSettingsSO>("Yard") with { RoundTime = seconds, GameTime = seconds, MaxScore = 1 };
        foreach (var arena in Arena.All)
        {
            foreach (var (mode, path) in arena.Scenes)
            {
                if (ModeParts.Named(mode) is YardParts yard)
                    Scenes.Register(path, scene => MatchScene.Build(scene, arena, yard with { Settings = settings }));
            }
        }
    }

    /// <summary>The button of that name or text, if nothing covers or locks it.</summary>
    public static Button? Reachable(string name)
    {
        if (!Controls.PointerEnabled || Cursor.Locked)
            return null;

        List<Widget> hits = [];
        foreach (var button in Scenes.Live<Button>().ToArray().Where(button => button.CanBePressed && IsCalled(button, name)))
        {
            Canvases.Raycast(button.ScreenRect.Centre, hits);
            if (hits.FirstOrDefault()?.Get<Button>(In.Parents) == button)
                return button;
        }

        return null;
    }

    /// <summary>Waits until the button can be reached, and clicks on it with the pointer.</summary>
    public void Click(string name)
    {
        // The button of a dialogue that is still popping up would slip from under the pointer.
        RunUntil(() => Reachable(name) is { } button && button.Get<Activity>(In.Parents) is null or { CanvasGroup.Alpha: 1 },
            what: $"the button {name} can be clicked");
        Click(Reachable(name)!);
    }

    static void Arrange(DateTime? utcNow, bool online)
    {
        if (utcNow is { } now)
            App.Current.UtcNow = now;
        if (online)
            ApplicationStartMode.Mode = ApplicationStartMode.StartMode.Online;
    }

    static bool IsCalled(Button button, string name) => button.SceneObject.Name == name
        || string.Equals(button.Get<Label>(In.Children)?.Text, name, StringComparison.OrdinalIgnoreCase);
}

/// <summary>What must still be there after a restart.</summary>
public sealed record Career(int Coins, int Fame, int Place, string MatchHistory, string? Name);
