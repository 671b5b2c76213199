namespace Zarvel.Content;

/// <summary>The small dialogues of the menu: a question, the player's name, his picture.</summary>
public static class ProfileDialogues
{
    const int AvatarsInARow = 9;
    const float AvatarSize = 120;

    static readonly Template<UIAvatarSelectionItem> AvatarItem = new("Avatar", () =>
        new Button(T.CardButton, at: At.Sized(AvatarSize, AvatarSize))
        {
            Kit.Avatar(AvatarSize).Placed(At.Fill(4)).As(out var image),
            new Panel(new Look(Colour.Clear).Edge(T.Volt, 5).Glow(T.Volt.WithAlpha(0.5f), 16).Cut(16), At.Fill()).As(out var outline),
            new UIAvatarSelectionItem { _image = image, _outline = outline },
        }.SceneObject);

    public static void Register()
    {
        Screens.Add(nameof(ConfirmationActivity), Confirmation);
        Screens.Add(nameof(ChangeNameActivity), ChangeName);
        Screens.Add(nameof(ChangeAvatarActivity), ChangeAvatar);
    }

    static Widget Confirmation() => new Dialog(nameof(ConfirmationActivity))
    {
        new Label(T.H1).As(out var title),
        new Label(T.Body, wrap: true).As(out var content),
        new Row(16, main: Side.End) { Kit.Quiet("No", h: 72).As(out var left), Kit.Main("Yes").As(out var right) },
        new ConfirmationActivity { _titleText = title, _contentText = content, _leftButton = left, _rightButton = right },
    };

    static Widget ChangeName()
    {
        var texts = ScreenTexts.OfScreen(nameof(ChangeNameActivity));
        return new Dialog(nameof(ChangeNameActivity))
        {
            Heading(texts["Title"]),
            Kit.TextInput(ChangeNameActivity.MaxNameLength, h: 64).As(out var name),
            new Row(16) { new Label(T.Small, texts["Hint"]).Grown(), Kit.Main(texts["Ok"]).Named("Ok").As(out var ok) },
            new ChangeNameActivity { _nameInputField = name, _okButton = ok },
        };
    }

    static Widget ChangeAvatar()
    {
        const float gap = 10;
        var texts = ScreenTexts.OfScreen(nameof(ChangeAvatarActivity));
        return new Dialog(nameof(ChangeAvatarActivity), width: AvatarsInARow * (AvatarSize + gap) - gap + 80)
        {
            Heading(texts["Title"]),
            new Grid(AvatarsInARow, gap).As(out var avatars),
            new Row(main: Side.End) { Kit.Main(texts["Ok"]).Named("Ok").As(out var ok) },
            new ChangeAvatarActivity { _avatarButtonParent = avatars, _avatarButtonTemplate = AvatarItem, _okButton = ok },
        };
    }

    static Row Heading(string title) => new()
    {
        new Label(T.H1, title).Grown(),
        Kit.IconButton(Icons.Close).Holding(new ActivityBackButton()),
    };
}
