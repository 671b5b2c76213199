namespace Zarvel.Content;

/// <summary>What Escape opens in a match: the list of keys, and the buttons that lead on or out.</summary>
public static class MatchMenu
{
    const string BackKey = "Esc";

    /// <summary>What one would leave, and loses by it.</summary>
    static string Place => Scenes.Find<TutorialYardModeManager>() is not null ? "Yard" : Scenes.Find<MatchReporter>()?.Metadata switch
    {
        { MatchType: MatchType.Tournament } => "Cup",
        { MatchType: MatchType.League } => "League",
        { IsPractice: true } => "Practice",
        _ => LocalSide.Player is null ? "Watching" : "Match",
    };

    public static Widget Create(ScreenTexts texts) => Create(texts, texts[Place]);

    static Dialog Create(ScreenTexts texts, ScreenTexts place) => new(width: 1280)
    {
        new Row
        {
            new Label(Theme.H1, texts["Title"]).OnlyForKeys(),
            new Label(Theme.H1, texts["TouchTitle"]).OnlyForFingers(),
            Kit.Spacer(),
            new Label(Theme.H3.Coloured(Theme.Volt), texts["Paused"]).Hidden().As(out var paused),
            new Label(Theme.H3.Coloured(Theme.Orange), texts["GoesOn"]).Hidden().As(out var goesOn),
        },
        new Row(24, cross: Side.Start)
        {
            Values.Get<KeyHelp[][]>("KeyHelp").Select(rows => new Column(12) { rows.Select(Line) }.Grown()),
        }.OnlyForKeys(),
        new Label(Theme.Small.Coloured(Theme.Low), texts["Layout"]).OnlyForKeys(),
        new Column(12) { texts["Gestures"].Lines.Select(line => new Label(Theme.Body, line)) }.OnlyForFingers(),
        new Row(16, cross: Side.Start)
        {
            WithKey(Kit.Quiet(texts["Quit"]).As(out var quit), MatchMenuActivity.QuitKey),
            WithKey(Kit.Quiet(place["Leave"]).As(out var leave), MatchMenuActivity.LeaveKey),
            WithKey(Kit.Quiet(texts["MouseSpeed"]).As(out var mouseSpeed), KeyMap.NameOf(ActionNames.MouseSpeed)).OnlyForKeys(),
            Kit.Quiet(texts["Settings"], Icons.Gear).Holding(new UISettingsButtonEvents()),
            Kit.Spacer(),
            WithKey(Kit.Main(texts["Resume"], h: 56).As(out var resume), BackKey),
        },
        new MatchMenuActivity
        {
            _resumeButton = resume, _mouseSpeedButton = mouseSpeed, _leaveButton = leave, _quitButton = quit,
            _pausedNotice = paused, _goesOnNotice = goesOn, _leaveTitle = place["Leave"],
            _leaveText = string.Format(place["LeaveText"], PlayerServerSystems.StartFame),
            _quitTrainingText = texts["QuitTraining"], _stay = texts["LeaveNo"], _leave = texts["LeaveYes"],
        },
    };

    /// <summary>Tells a newcomer, in a corner of the HUD, that there is such a menu.</summary>
    public static Widget Hint() => new Row(at: At.TopLeft(Theme.MatchMargin, 24))
    {
        new Row(10)
        {
            Kit.KeyCap(BackKey),
            new Label(Theme.H3.Sized(22).Haloed(), ScreenTexts.Of(MatchMenuActivity.Path)["Hint"]),
        }.OnlyForKeys(),
        new UISwipeDetectionButton(Theme.QuietButton, at: At.Sized(84, 72))
            .Named("Menu").Holding(new Icon(Icons.Gear, 40), new UIMatchMenuButton()).OnlyForFingers(),
        new SignBarrier(),
    };

    static Row Line(KeyHelp help) => new(16)
    {
        new Row(6, At.Sized(215), main: Side.End) { help.Keys.Concat(help.Actions.Select(KeyOf)).Select(Kit.KeyCap) },
        new Label(Theme.Body, help.Does),
    };

    /// <summary>The ability of the player's own perk may have a key of its own.</summary>
    static string KeyOf(string action) =>
        KeyMap.NameOf(action == ActionNames.Perk1 && LocalSide.Player?.Get<PerkManager>()?.Ability is { } own ? own.Action : action);

    static Column WithKey(Button button, string key) => new(10, cross: Side.Centre) { button, Kit.KeyCap(key).OnlyForKeys() };

    /// <summary>One line of the list: keys as they are called, or the actions whose keys are meant.</summary>
    sealed record KeyHelp
    {
        public string[] Keys { get; init; } = [];
        public string[] Actions { get; init; } = [];
        public required string Does { get; init; }
    }
}
