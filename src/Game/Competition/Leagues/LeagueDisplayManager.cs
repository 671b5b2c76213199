namespace Zarvel.Game.Competition;

/// <summary>Not built yet: the league totems in the menu's room. They have no animation to play.</summary>
public sealed class LeagueDisplayManager : Component
{
    public bool Init => true;
    public bool Ready => true;
    public bool IsAnimationAvailable => false;

    public void TryToShow() { }
}
