namespace Zarvel.Game.Menus;

/// <summary>Makes the button that it sits on open a screen.</summary>
public abstract class UIOpenScreenButton(string path) : Component
{
    [Inject] ActivityManager _activityManager = null!;

    protected override void OnStarted() => SceneObject.Need<Button>().Clicked += () => _activityManager.Create(path);
}

/// <summary>Opens the choice of pictures.</summary>
public sealed class UIChangePlayerAvatarButton() : UIOpenScreenButton(ChangeAvatarActivity.Path);

/// <summary>Opens the dialogue for the player's name.</summary>
public sealed class UIChangePlayerNameButton() : UIOpenScreenButton(ChangeNameActivity.Path);

/// <summary>Opens the menu of a match, for those who have no key for it.</summary>
public sealed class UIMatchMenuButton() : UIOpenScreenButton(MatchMenuActivity.Path);

/// <summary>Opens the switches for the buttons of the classic control scheme.</summary>
public sealed class UIToggleClassicNavigationButton() : UIOpenScreenButton("UI/Activities/ToggleClassicNavigationActivity");
