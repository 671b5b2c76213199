/*
 * Builds two dialogs as widget trees. Each catches the widgets it needs in out variables while the
 * tree is being filled, then hands them to an activity, which must therefore stand last in the
 * initialiser.
 */
namespace Zarvel.Content;

/// <summary>Dialogues that offer or explain one thing.</summary>
public static class SmallDialogues
{
    public static Widget TicketReward(ScreenTexts texts) => new Dialog
    {
        new Row { new Label(Theme.H1, texts["Title"]).Grown(), Kit.IconButton(Icons.Close).As(out var close) },
        new Row(20, main: Side.Centre) { new Label(Theme.Score.Sized(84)).As(out var tickets), new Icon(Icons.Ticket, 96, Theme.Cyan) },
        new Label(Theme.Body, texts["Text"], wrap: true),
        new Row(main: Side.End) { Kit.Main(texts["Watch"], Icons.Play).As(out var watch) },
        new TicketRewardActivity { _tickets = tickets, _button = watch, _closeButton = close },
    };

    public static Widget SensitivityTutorial(ScreenTexts texts) => new Dialog(closeOnBack: false)
    {
        TutorialPage(texts["Step1"], out var next).As(out var first),
        TutorialPage(texts["Step2"], out var done).Hidden().As(out var second),
        new SensitivityTutorialActivity { _step1 = first, _step2 = second, _step1OkButton = next, _step2OkButton = done },
    };

    /// <summary>
    /// The ScreenTexts passed in is already that of one step, so both pages use the same keys. Both
    /// body labels are made, one limited to keys and one to fingers.
    /// </summary>
    static Column TutorialPage(ScreenTexts texts, out Button ok) => new(24)
    {
        new Label(Theme.H1, texts["Title"]),
        new Label(Theme.Body, KeyMap.InText(texts["Keys"]), wrap: true).OnlyForKeys(),
        new Label(Theme.Body, texts["Fingers"], wrap: true).OnlyForFingers(),
        new Row(main: Side.End) { Kit.Main(texts["Button"]).As(out ok) },
    };
}
