namespace Zarvel.Game.Combat;

/// <summary>How a shield is carried and how much it takes.</summary>
public sealed record ShieldSettingsSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public float CarryDistance { get; init; } = 1;
    [GoogleSheet] public float AimSensitivityX { get; init; }
    [GoogleSheet] public float AccelerationX { get; init; }

    /// <summary>Of one side, from the middle.</summary>
    [GoogleSheet] public float MaxWidth { get; init; } = 4;

    /// <summary>The farthest from which its owner picks it up.</summary>
    [GoogleSheet] public float MinDistanceToPickUpShield { get; init; } = 5;

    public float CarryYOffset { get; init; } = 0.25f;
    [GoogleSheet] public float Health { get; init; }

    /// <summary>Its colour by the share of health that it has lost.</summary>
    public required Gradient HealthGradient { get; init; }

    [GoogleSheet] public bool DealDamageWhenStationary { get; init; }
    [GoogleSheet] public bool DealDamageWhenMoving { get; init; }
    [GoogleSheet] public float DamagePerMeter { get; init; } = 5;
    public required string ShieldTemplate { get; init; }
    public required string ShieldHolderTemplate { get; init; }

    // Kept in the asset for its designers; the game goes by none of these.
    [GoogleSheet] public bool UseByPressAndHold { get; init; }
    [GoogleSheet] public float UseHoldTimeToStart { get; init; } = 0.15f;
    [GoogleSheet] public float UseHoldTime { get; init; } = 0.5f;
    [GoogleSheet] public float UseDragDistanceToInterruptInch { get; init; } = 0.04f;
    [GoogleSheet] public float UseHoldTimeToInterrupt { get; init; } = 0.01f;
}
