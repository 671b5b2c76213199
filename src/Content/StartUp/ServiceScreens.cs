namespace Zarvel.Content;

/// <summary>The screens that outside services bring about.</summary>
public static class ServiceScreens
{
    public static Widget ClosedBeta(ScreenTexts texts) => new Dialog
    {
        new Row { new Label(Theme.H1, texts["Title"]).Grown(), Kit.IconButton(Icons.Close).As(out var close) },
        new Label(Theme.Body, texts["Text"], wrap: true),
        new Row(16, main: Side.End) { Kit.Quiet(texts["NoThanks"], h: 72).As(out var noThanks), Kit.Main(texts["Ok"]).As(out var ok) },
        new ClosedBetaActivity { _link = Links.CommunityChat, _okButton = ok, _noThanksButton = noThanks, _closeButton = close },
    };

    public static Widget MockedRewardedAd(ScreenTexts texts) => new Dialog(width: 1100, closeOnBack: false)
    {
        Kit.Caption(texts["Title"]),
        new Panel(new Look(Theme.Blue, Theme.BlueLo).Cut(18), At.Sized(h: 440), Flow.Row, gap: 32, pad: 40)
        {
            new Picture($"Cards/{AnyOf(Values.Get<HeroList>().GetIds())}", At.Sized(270, 360), Theme.Portrait.Edge(Theme.Hi, 3)),
            new Label(Theme.H1.Sized(56), AnyOf([.. texts["Adverts"].Lines]), At.Sized(630), wrap: true),
        },
        Kit.Bar(Theme.Volt, out var fill),
        new Row(16, main: Side.End)
        {
            Kit.Quiet(texts["Cancel"], h: 72).As(out var cancel),
            Kit.Main(texts["Complete"]).As(out var complete),
        },
        new UIFillImageTimer { _fillImage = fill, _unscaledTime = true }.As(out var timer),
        new RewardedAdMockActivity
        {
            _uiFillImageTimer = timer, _cancelButton = cancel, _instantComplete = complete, _adDuration = texts["_adDuration"].Number,
        },
    };

    public static Widget RemoteConfig(ScreenTexts texts) => new Page(texts["Title"], Icons.Signal)
    {
        new Column(24, At.TopLeft(w: 720))
        {
            new Row { new Label(Theme.Body).As(out var received), Kit.Spacer(), Kit.Quiet(texts["Refresh"]).As(out var refresh) },
            new Column(8).As(out var rows),
        },
        new DevToDevRemoteConfigActivity
        {
            _template = new("Value", ConfigRow), _container = rows, _refreshButton = refresh, _receivedLabel = received,
        },
    };

    static string AnyOf(string[] choices) => choices[App.Current.Random.Range(0, choices.Length)];

    static Component ConfigRow() => new Panel(Theme.Well, At.Sized(h: 46), Flow.Row, pad: (16, 0))
    {
        new Label(Theme.Body).Grown().As(out var key),
        new Label(Theme.Strong).As(out var value),
        new DevToDevRemoteConfigItem { _labelText = key, _valueText = value },
    };
}
