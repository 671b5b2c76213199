/*
 * Builds the mission views: the menu's list with a details card, the short list beside a match's
 * rules, and the popup during play. Each view pairs a widget tree with a MissionView component,
 * whose fields are filled through out variables. The small helpers Emblem, Reward and Countdown
 * give the views the same parts at different sizes, and InRarityColours gives each view the same
 * three colours. Register has to run before a mission's icon or preview is looked up by its path.
 */
namespace Zarvel.Content;

/// <summary>Wherever missions are shown: their screen in the menu, their list beside a match's rules, and their popup.</summary>
public static class MissionScreens
{
    /// <summary>
    /// The rows end 24 short of the details card, since their right inset is this width plus 24.
    /// </summary>
    const float DetailsWidth = 520;

    /// <summary>
    /// Only the name is fixed when the class is first used. The canvas is built each time the
    /// template makes an object.
    /// </summary>
    public static Template Popup { get; } = new(nameof(UIInGameMissionNotifications), () => Notifications().SceneObject);

    /// <summary>
    /// Row, ShortRow and Countdown read their words here, so the short list uses the mission
    /// screen's texts even though its caller passes only a title.
    /// </summary>
    static ScreenTexts Texts => ScreenTexts.Of(MissionListActivity.Path);

    /// <summary>A mission may show any icon, and any gun, prop or hero.</summary>
    public static void Register()
    {
        var list = Values.Get<MissionListSO>();
        // Both lists are needed, as a mission from either can be shown. The lambdas capture the
        // mission of their own turn, so each path keeps its own icon.
        foreach (var mission in list.PredefinedMissions.Concat(list.Missions))
        {
            Resources.Add<Sprite>(MissionResourceUtils.IconFolder + mission.IconSpriteRes, () => mission.IconSpriteRes);
            // A null or empty name gets no preview template. The model itself is made only when
            // the template is used.
            if (mission.PreviewTemplateRes is { Length: > 0 } model)
                Resources.Add(new Template(MissionResourceUtils.PreviewFolder + model, () => Preview(model)));
        }
    }

    internal static Widget List(ScreenTexts texts)
    {
        // The details card is one fixed set of labels and a live portrait, which the activity
        // holds directly, while the rows come from a template and go into an empty column.
        var page = new Page(texts["Title"], Icons.Target)
        {
            new Column(20, At.Fill(0, 0, DetailsWidth + 24, 0)).As(out var rows),
            Kit.Card(At.FillRight(DetailsWidth), pad: 32).Holding(
                Portraits.Live("Mission", At.Sized(h: 456)).As(out var preview),
                new Label(Theme.Tag).As(out var rarity),
                new Label(Theme.H2.Sized(40), wrap: true).As(out var name),
                new Label(Theme.Body.Sized(26), wrap: true).As(out var description)),
            new MissionListActivity
            {
                _itemTemplate = new("Mission", Row), _container = rows, _previewRoot = preview,
                _nameText = name, _descriptionText = description, _rarityText = rarity, _withKeys = KeyMap.InText,
            }.InRarityColours(),
        };
        page.Header.Add(MenuScreen.Purse());
        return page;
    }

    /// <summary>For the card of a match's rules.</summary>
    internal static Widget Overview(string title) => new Column(6, pad: new(0, 20, 0, 0))
    {
        Kit.Caption(title),
        new Column(6).As(out var rows),
        new UIMissionsList { _itemTemplate = new("Mission", ShortRow), _container = rows },
    };

    /// <summary>
    /// A template registered under the bare name wins, which is how guns or heroes can bring their
    /// own model. Otherwise the name is taken as a thing's model in close detail. The bare name is
    /// used here, not the folder path under which Register stores the preview.
    /// </summary>
    static SceneObject Preview(string model) => Resources.Load<Template>(model)?.Make() ?? Models.Thing(model, Detail.Close);

    /// <summary>
    /// The whole row is the select button, and the claim button lies inside it as a separate
    /// control. The selection frame has a clear fill, so only its edge and glow show over the row.
    /// </summary>
    static Button Row() => new Button(Theme.CardButton, at: At.Sized(h: 220)).Grown().As(out var select).Holding(
        new Panel(new Look(Colour.Clear).Edge(Theme.Hi, 3).Glow(Theme.Hi.WithAlpha(0.3f), 14).Cut(10), At.Fill()).As(out var selection),
        Emblem(148, out var icon).Placed(At.Left(36, 148, 148)).As(out var background),
        new Column(10, At.Left(220), cross: Side.Start)
        {
            new Label(Theme.Tag.Sized(20)).As(out var rarity),
            new Label(Theme.H2.Sized(42)).As(out var name),
            new Row(20) { Kit.SizedBar(Theme.Volt, 480, out var bar, 16), new Label(Theme.Strong.Sized(28)).As(out var progress) },
        },
        new Column(14, At.Right(36), cross: Side.End)
        {
            Reward(56, out var fame),
            Countdown(Theme.Strong, out var time, out var countdown),
            Kit.Main(Texts["Claim"]).Named("Claim").As(out var claim),
        },
        new MissionListItem
        {
            _nameText = name, _progressText = progress, _rewardFameText = fame, _rarityText = rarity, _timerText = time,
            _countdownTimer = countdown, _iconImage = icon, _progressBar = bar, _backgroundImage = background,
            _selectButton = select, _claimButton = claim, _selectionImage = selection,
        }.InRarityColours());

    /// <summary>
    /// Has no select or claim button, as this list is for reading only. A check icon takes their
    /// place and is passed as the complete image.
    /// </summary>
    static Panel ShortRow() => new(Theme.Well, At.Sized(h: 64), Flow.Row, gap: 14, pad: (10, 0))
    {
        Emblem(48, out var icon).As(out var background),
        new Column(4, cross: Side.Start)
        {
            new Label(Theme.Strong.Sized(22)).As(out var name),
            new Row(10)
            {
                Kit.SizedBar(Theme.Volt, 200, out var bar, 10),
                new Label(Theme.Strong.Sized(18)).As(out var progress),
                new Icon(Icons.Check, 18, Theme.Green).As(out var complete),
                new Label(Theme.Tag).As(out var rarity),
            },
        }.Grown(),
        new Column(4, cross: Side.End) { Reward(26, out var fame), Countdown(Theme.Strong.Sized(18), out var time, out var countdown) },
        new UIMissionsListItem
        {
            _nameText = name, _progressText = progress, _rewardFameText = fame, _rarityText = rarity, _timerText = time,
            _countdownTimer = countdown, _iconImage = icon, _progressBar = bar, _backgroundImage = background, _completeImage = complete,
        }.InRarityColours(),
    };

    /// <summary>
    /// Sits one above the HUD in canvas order. The outer component drives the popup, so the popup
    /// has to be declared first. The card is also its canvas group, which lets the popup act on
    /// everything inside it at once.
    /// </summary>
    static Canvas Notifications() => new("Missions", CanvasOrder.Hud + 1)
    {
        new Panel(Theme.Glass, At.TopLeft(Theme.MatchMargin, 170), Flow.Row, gap: 16, pad: new(12, 12, 24, 12))
        {
            Emblem(64, out var icon).As(out var background),
            new Column(6, cross: Side.Start)
            {
                new Label(Theme.Strong).As(out var name),
                new Row(12, At.Sized(h: 28))
                {
                    Kit.SizedBar(Theme.Volt, 240, out var bar),
                    new Label(Theme.Strong.Sized(22)).As(out var progress),
                    new Icon(Icons.Check, 26, Theme.Green).As(out var check),
                },
            },
            new SignBarrier(),
        }.As(out var card),
        new UIMissionNotification
        {
            _canvasGroup = card, _nameText = name, _progressText = progress, _iconImage = icon, _progressBar = bar,
            _backgroundImage = background, _checkMark = check,
        }.InRarityColours().As(out var popup),
        new UIInGameMissionNotifications { _popup = popup },
    };

    /// <summary>A light plate, to be coloured by the rarity, with the mission's icon.</summary>
    static Panel Emblem(float size, out Icon icon) => new(new Look(Theme.Hi, Theme.Mid).Cut(size / 7), At.Sized(size, size))
    {
        new Icon(null, size * 0.6f, Theme.Ink9).Sized(size * 0.76f, size * 0.6f).As(out icon),
    };

    /// <summary>
    /// Everything scales with size: at 56 the gap is 14 and the icon 39.2.
    /// </summary>
    static Row Reward(float size, out Label fame) =>
        new(size / 4) { new Icon(Icons.ThumbUp, size * 0.7f), new Label(Theme.Score.Sized(size)).As(out fame) };

    /// <summary>
    /// Gives back both the label and the timer that writes to it, because the mission components
    /// hold the two separately. The formats run from the longest unit to the shortest, and the last
    /// one has neither a Days nor an Hours value.
    /// </summary>
    static Row Countdown(TextStyle style, out Label time, out UIAdvancedCountdownTimer countdown) => new(8)
    {
        new Icon(Icons.Clock, style.Size * 0.9f, Theme.Low),
        new Label(style).As(out time),
        new UIAdvancedCountdownTimer
        {
            _timeText = time, _formats = [new(Texts["Days"], Days: 2), new(Texts["Hours"], Hours: 1), new(Texts["Minutes"])],
        }.As(out countdown),
    };

    /// <summary>
    /// Changes the given view and returns that same object. The type parameter keeps its exact
    /// type, so a following As still yields, for example, a UIMissionNotification and not just a
    /// MissionView.
    /// </summary>
    static T InRarityColours<T>(this T view) where T : MissionView
    {
        (view._goldColor, view._silverColor, view._bronzeColor) = (Theme.Gold, Theme.Silver, Theme.Bronze);
        return view;
    }
}
