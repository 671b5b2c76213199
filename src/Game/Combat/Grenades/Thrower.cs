namespace Zarvel.Game.Combat;

// SHELL(combat)
public class Thrower
{
    public sealed class GrenadeStatus;
}
