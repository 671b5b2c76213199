/*
 * Carries settings requests and changes as value messages; several name their setting by string,
 * so sender and receiver must use identical text.
 */
namespace Zarvel.Game.Core;

public readonly record struct UICategorySelectRequestEvent(WeaponSettingsSO.WeaponCategory Category);

public readonly record struct UIWeaponSelectRequestEvent(WeaponSettingsSO.WeaponType Type);

public readonly record struct DebugOptionChangedEvent(DebugOption Option, bool Value);

/// <summary>A stored setting changed.</summary>
public readonly record struct SettingChangedEvent(string Setting, object Value);

/// <summary>A settings slider moved.</summary>
public readonly record struct SettingSliderValueChangedEvent(string Setting, float Value);

/// <summary>
/// The value is a typed bool, whereas SettingChangedEvent boxes it as object and leaves the
/// receiver to cast.
/// </summary>
public readonly record struct SettingToggleValueChangedEvent(string Setting, bool Value);

/// <summary>
/// Has the same fields as SettingToggleValueChangedEvent, so only the event type tells
/// initialization from a change.
/// </summary>
public readonly record struct SettingToggleValueInitializedEvent(string Setting, bool Value);

public readonly record struct UISettingsScrollToEvent(SettingsSegment Segment);

/// <summary>A weapon was selected in the shooting settings.</summary>
public readonly record struct UIWeaponSettingSelectedEvent(WeaponSettingsSO.WeaponCategory Category, WeaponSettingsSO.WeaponType Type);
