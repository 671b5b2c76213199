namespace Zarvel.Game.Input;

/// <summary>The inventory wheel and the hold that opens it.</summary>
public sealed record InventoryWheelSettingsSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public float HoldDownTimeRequired { get; init; } = 0.25f;
    [GoogleSheet] public float TapToHoldDelayMax { get; init; } = 0.25f;
    [GoogleSheet] public float TapToHoldDistanceMaxInch { get; init; } = 0.2f;
    [GoogleSheet] public float DistanceToInterruptHoldInch { get; init; } = 0.08f;

    /// <summary>How long a static-aim shot waits, so that a touch which opens the wheel can still call it off.</summary>
    [GoogleSheet] public float StaticAimShootDelay { get; init; } = 0.15f;

    public float HideVerticalDistanceInch { get; init; } = 0.08f;
    public Colour ActiveWeaponWheelColor { get; init; }

    // Kept in the asset for its designers; the game does not go by it.
    public float HideVerticalArc { get; init; } = 45;
}
