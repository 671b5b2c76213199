namespace Zarvel.Content;

/// <summary>The small dialogues of the menu: a question, the player's name, his picture.</summary>
public static class ProfileDialogues
{
    const int AvatarsInARow = 9;
    const float AvatarSize = 120;
    const float AvatarGap = 10;

    public static void Register() => Resources.Add(new Template(UIProfileButton.PanelPath, AvatarPanel));

    public static Widget Confirmation(ScreenTexts texts) => new Dialog
    {
        new Label(Theme.H1).As(out var title),
        new Label(Theme.Body, wrap: true).As(out var content),
        new Row(16, main: Side.End)
        {
            Kit.Quiet(texts["No"], h: 72).As(out var left),
            Kit.Main(texts["Yes"]).As(out var right),
            Kit.KeyCap("Enter"),
        },
        new ConfirmationActivity { _titleText = title, _contentText = content, _leftButton = left, _rightButton = right },
    };

    public static Widget ChangeName(ScreenTexts texts) => new Dialog
    {
        Heading(texts["Title"]),
        new Row(16)
        {
            new Button(Theme.CardButton, at: At.Sized(64, 64))
            {
                Kit.Avatar(60).As(out var avatar),
                new UIPlayerAvatar { _image = avatar },
                new UIChangePlayerAvatarButton(),
            },
            Kit.TextInput(ChangeNameActivity.MaxNameLength, h: 64).Grown().As(out var name),
        },
        new Row(16)
        {
            new Label(Theme.Small, texts["Hint"]).Grown(),
            Kit.Main(texts["Ok"]).Named("Ok").Holding(new EnterKeyButton()).As(out var ok),
        },
        new Label(Theme.Small.Coloured(Theme.Low)) { new UIUserIdText() },
        new ChangeNameActivity { _nameInputField = name, _okButton = ok },
    };

    public static Widget ChangeAvatar(ScreenTexts texts) => new Dialog(width: AvatarsInARow * (AvatarSize + AvatarGap) - AvatarGap + 80)
    {
        Heading(texts["Title"]),
        Avatars(AvatarSize, out var picker),
        new Row(main: Side.End) { Kit.Main(texts["Ok"]).Named("Ok").As(out var ok) },
        new ChangeAvatarActivity { _picker = picker, _okButton = ok },
    };

    static SceneObject AvatarPanel() => new Widget(At.Fill())
    {
        new Button(ButtonStyle.Bare, at: At.Fill()).As(out var outside),
        new Panel(Theme.Card, At.TopLeft(Theme.MenuMargin, 152), Flow.Column, pad: 20)
        {
            Avatars(size: 96, out var picker),
        }.With(card => card.RayTarget = true),
        new UIAvatarPanel { _picker = picker, _outside = outside },
    }.SceneObject;

    static Grid Avatars(float size, out UIAvatarPicker picker) => new(AvatarsInARow, AvatarGap)
    {
        new UIAvatarPicker { _avatarButtonTemplate = new("Picture", () => AvatarItem(size)) }.As(out picker),
    };

    static Button AvatarItem(float size) => new(Theme.CardButton, at: At.Sized(size, size))
    {
        Kit.Avatar(size).Placed(At.Fill(4)).As(out var image),
        new Panel(new Look(Colour.Clear).Edge(Theme.Volt, 5).Glow(Theme.Volt.WithAlpha(0.5f), 16).Cut(16), At.Fill()).As(out var outline),
        new UIAvatarSelectionItem { _image = image, _outline = outline },
    };

    static Row Heading(string title) => new()
    {
        new Label(Theme.H1, title).Grown(),
        Kit.IconButton(Icons.Close).Holding(new ActivityBackButton()),
    };
}
