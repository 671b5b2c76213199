namespace Zarvel.Game.Combat;

// SHELL(combat)
public abstract class PlayerShootingController : NetworkComponent
{
    public bool BlindShooting { get; }
}
