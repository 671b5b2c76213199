namespace Zarvel.Game.Combat;

/// <summary>How a shield is carried and how much it takes.</summary>
public sealed record ShieldSettingsSO : GoogleSheetSettingsObject
{
    public float CarryDistance { get; init; } = 1;
    public float AimSensitivityX { get; init; }
    public float AccelerationX { get; init; }

    /// <summary>Of one side, from the middle.</summary>
    public float MaxWidth { get; init; } = 4;

    /// <summary>The farthest from which its owner picks it up.</summary>
    public float MinDistanceToPickUpShield { get; init; } = 5;

    public bool UseByPressAndHold { get; init; }
    public float UseHoldTimeToStart { get; init; } = 0.15f;
    public float UseHoldTime { get; init; } = 0.5f;
    public float UseDragDistanceToInterruptInch { get; init; } = 0.04f;
    public float UseHoldTimeToInterrupt { get; init; } = 0.01f;
    public float CarryYOffset { get; init; } = 0.25f;
    public float Health { get; init; }

    /// <summary>Its colour by the share of health that it has lost.</summary>
    public required Gradient HealthGradient { get; init; }

    public bool DealDamageWhenStationary { get; init; }
    public bool DealDamageWhenMoving { get; init; }
    public float DamagePerMeter { get; init; } = 5;
    public required string ShieldTemplate { get; init; }
    public required string ShieldHolderTemplate { get; init; }
}
