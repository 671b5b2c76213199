/*
 * Reports a finished server authentication and changed user fields as value messages that carry no
 * previous value.
 */
namespace Zarvel.Game.Core;

public readonly record struct ServerAuthenticationCompletedEvent(PlayerRuntimeIdentity RunTimeIdentity);

public readonly record struct UserAvatarUpdatedEvent(int AvatarIndex);

public readonly record struct UserCharacterSelectionUpdatedEvent(string CharacterId);

public readonly record struct UserNameUpdatedEvent(string UserName);
