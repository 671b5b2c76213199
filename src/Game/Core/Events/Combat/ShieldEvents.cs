/*
 * Describes shield and destructible happenings as small immutable values; the bus matches handlers
 * by exact type, so each record needs its own handler method.
 */
namespace Zarvel.Game.Core;

/// <summary>A destructible asks the regeneration manager to restore it.</summary>
public readonly record struct RegenerationRequestEvent(Destructible Destructible);

public readonly record struct RequestShieldServerEvent(PlayerShieldController ShieldController);

public readonly record struct ShieldDestroyedEvent(Shield Shield);

public readonly record struct ShieldDroppedEvent(int SceneObjectId);

public readonly record struct ShieldPickedUpEvent(int SceneObjectId, uint NetId);
