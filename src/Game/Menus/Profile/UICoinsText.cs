namespace Zarvel.Game.Menus;

/// <summary>Keeps the player's coins in the label that it sits on.</summary>
public sealed class UICoinsText : Component
{
    [Inject] UserDataService _userDataService = null!;

    protected override void OnStarted()
    {
        _userDataService.OnChanged += Refresh;
        Refresh();
    }

    protected override void OnDestroyed() => _userDataService.OnChanged -= Refresh;

    void Refresh() => SceneObject.Need<Label>().Text = StringFormat.FormatWithCommas(_userDataService.Coins);
}
