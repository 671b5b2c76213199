/*
 * Applies the picker's choice when OK is clicked and then closes the dialogue; until that click
 * nothing here applies the choice.
 */
namespace Zarvel.Game.Menus;

/// <summary>The dialogue in which the player picks his picture.</summary>
public sealed class ChangeAvatarActivity : Component
{
    public const string Path = "UI/Activities/ChangeAvatarActivity";

    public required Button _okButton;
    public required UIAvatarPicker _picker;

    [Inject] Activity _activity = null!;

    protected override void OnStarted() => _okButton.Clicked += OnOkClick;

    void OnOkClick()
    {
        _picker.Apply();
        _activity.Finish();
    }
}
