namespace Zarvel.Game.Combat;

// SHELL(combat)
public sealed class LocalPlayerThrower : NetworkComponent
{
    public bool IsActive { get; }
    public ThrowInfo ThrowInfo { get; }
}
