namespace Zarvel.Game.Bots;

/// <summary>One step on the scale of the bots' skill.</summary>
public sealed record BotSkillPreset
{
    /// <summary>From here on the far spread holds.</summary>
    const float FarDistance = 10;

    /// <summary>Seconds between taking aim and the first shot.</summary>
    public RangedFloat ReactionTime { get; init; } = new(0.2f, 0.5f);

    /// <summary>Degrees by which a shot may stray at point-blank range.</summary>
    public float AimSpreadAngleClose { get; init; } = 15;

    /// <summary>Degrees by which a shot may stray at a far target.</summary>
    public float AimSpreadAngle { get; init; } = 3;

    public float MoveSpeedMultiplier { get; init; } = 1;
    public float CombatMoveSpeedMultiplier { get; init; } = 1;
    public float AimMoveSpeedMultiplier { get; init; } = 1;
    public RangedFloat StrafeWaitTime { get; init; } = new(0.5f, 1);
    public bool SlidingEnabled { get; init; } = true;
    public bool CrouchEnabled { get; init; } = true;
    public bool StandWhenSprinting { get; init; } = true;
    public float MoneyEarnedMultiplier { get; init; } = 1;

    /// <summary>Seconds that an enemy bot waits longer for its respawn.</summary>
    public float AdditionalRespawnTime { get; init; }

    public float GetAimSpreadAngle(float distanceToTarget) =>
        float.Lerp(AimSpreadAngleClose, AimSpreadAngle, Math.Clamp(distanceToTarget / FarDistance, 0, 1));
}
