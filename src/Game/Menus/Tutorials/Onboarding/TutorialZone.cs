namespace Zarvel.Game.Menus;

/// <summary>Lets a tutorial give the zone on its object to the player, as winning it would.</summary>
public sealed class TutorialZone : Component
{
    public void Capture() => SceneObject.Need<YardZone>().ChangeOwnership(Ownership.Team1);
}
