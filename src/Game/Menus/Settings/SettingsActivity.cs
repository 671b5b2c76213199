using static Zarvel.Game.Input.LayoutItemIdentifiers;

namespace Zarvel.Game.Menus;

/// <summary>Leads from the settings to the layout editor, with the controls that every touch scheme has.</summary>
public sealed class SettingsActivity : Component
{
    public required Button _customizeInputButton;

    [Inject] ActivityManager _activityManager = null!;

    protected override void OnStarted() => _customizeInputButton.Clicked += OpenEditor;

    void OpenEditor() => _activityManager.Create<CustomizeInputActivity>(CustomizeInputActivity.Path)
        .SetFilter(new ListedOnlyLayoutElementFilter([Reload, Grenade1, Grenade2, ChangeWeapon]));
}
