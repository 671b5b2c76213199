namespace Zarvel.Game.Core;

/// <summary>The active-armor perk button was released: request to switch the perk on.</summary>
public readonly record struct ActiveArmorInputEvent;

/// <summary>The drop-ball button was released.</summary>
public readonly record struct DropBallInputEvent;

/// <summary>The mine button was released: request to place a mine.</summary>
public readonly record struct MineInputEvent;

/// <summary>The shield button was used.</summary>
public readonly record struct ShieldInputEvent;

/// <summary>The sprint perk button was released.</summary>
public readonly record struct SprintPerkInputEvent;

/// <summary>The teleport perk button was released.</summary>
public readonly record struct TeleportInputEvent;
