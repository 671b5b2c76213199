namespace Zarvel.Game.Combat;

// SHELL(combat)
public class PlayerVitals : NetworkComponent
{
    public bool IsAlive { get; } = true;
}
