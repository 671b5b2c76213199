namespace Zarvel.Game.Menus;

/// <summary>Writes the player's id into the label that it sits on.</summary>
public sealed class UIUserIdText : UIUserWidget
{
    protected override void OnCreated()
    {
        Show(new User());
        base.OnCreated();
    }

    protected override void Show(User user) => SceneObject.Need<Label>().Set($"User Id: {user.Id}");
}
