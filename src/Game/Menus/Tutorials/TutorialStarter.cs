namespace Zarvel.Game.Menus;

/// <summary>Not built yet: runs the menu's tutorials, one at a time. It has none, so none ever runs.</summary>
public sealed class TutorialStarter
{
    public bool IsRunning => false;

    public void StartNext() { }
}
