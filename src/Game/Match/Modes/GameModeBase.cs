namespace Zarvel.Game.Match;

// SHELL(lead)
public class GameModeBase : NetworkComponent
{
    public bool CanApplyDamage() => true;
}
