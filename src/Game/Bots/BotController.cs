/*
 * Exposes a get-only InCombat flag on a networked component.
 */
namespace Zarvel.Game.Bots;

// SHELL(bots)
public sealed class BotController : NetworkComponent
{
    public bool InCombat { get; }
}
