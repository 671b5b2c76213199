namespace Zarvel.Game.Core;

/// <summary>Request the thrower's aim transform again.</summary>
public readonly record struct RequestThrowerContainerEvent;

/// <summary>Grenade throw input released.</summary>
public readonly record struct EndThrowingInputEvent;

public readonly record struct GrenadeInputDisabledEvent;

public readonly record struct GrenadeInputEnabledEvent;

public readonly record struct HideInventoryWheelEvent;

/// <summary>The inventory wheel closed (whether on finger release).</summary>
public readonly record struct InventoryWheelHiddenEvent(bool HiddenOnFingerRelease);

/// <summary>No inventory wheel item is highlighted.</summary>
public readonly record struct InventoryWheelItemDeselectedEvent;

public readonly record struct InventoryWheelItemPickedEvent(ItemType ItemType, string ItemId);

public readonly record struct InventoryWheelItemSelectedEvent(string Name, Colour Color);

public readonly record struct InventoryWheelShownEvent;

/// <summary>Open the inventory wheel at a screen position for a finger.</summary>
public readonly record struct ShowInventoryWheelEvent(Vector2 ScreenPosition, Finger? Finger);

/// <summary>Grenade throw input pressed.</summary>
public readonly record struct StartThrowingInputEvent;

/// <summary>Throw the grenade with the given throw data.</summary>
public readonly record struct ThrowGrenadeEvent(ThrowInfo Info);

/// <summary>Request to start or stop the grenade cook timer.</summary>
public readonly record struct ToggleThrowingTimerEvent;

/// <summary>New throw data for the trajectory preview.</summary>
public readonly record struct UpdateThrowTrajectoryEvent(ThrowInfo Info);
