namespace Zarvel.Game.Menus;

/// <summary>Writes the player's name into the label that it sits on.</summary>
public sealed class UIPlayerNameText : UIUserWidget
{
    protected override void Show(User user) => SceneObject.Need<Label>().Set($"{user.UserName}");
}
