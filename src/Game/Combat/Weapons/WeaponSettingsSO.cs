namespace Zarvel.Game.Combat;

/// <summary>The tuning of one weapon. Models, sounds, pictures and templates are given by name.</summary>
public sealed partial record WeaponSettingsSO : AimTuning
{
    public WeaponCategory Category { get; init; }
    public WeaponType Weapon { get; init; }
    public string WeaponName { get; init; } = "";
    public WeaponSlotType SlotType { get; init; }
    public WeaponDetailsStats WeaponDetailsStats { get; init; }

    // Fire modes come in two families, each with a main mode and an alternative.
    public FireMode PrimaryFireMode { get; init; } = FireMode.Single;
    public FireMode PrimaryFireModeAlt { get; init; } = FireMode.None;
    public FireMode SecondaryFireMode { get; init; } = FireMode.None;
    public FireMode SecondaryFireModeAlt { get; init; } = FireMode.None;
    public FireMode AlternativeSecondaryFireMode { get; init; } = FireMode.None;
    public FireMode AlternativeSecondaryFireModeAlt { get; init; } = FireMode.None;

    /// <summary>The rounds of one magazine.</summary>
    public int AutoFireShots { get; init; } = 1;

    /// <summary>The rounds of magazine and reserve together after a refill.</summary>
    [GoogleSheet] public int MaxAmmo { get; init; } = 2;

    public float ReloadTime { get; init; } = 5;
    public float AutoFireShotsDelaySeconds { get; init; } = 0.5f;

    /// <summary>Scales the delay between full-auto shots by the seconds for which the trigger has been held.</summary>
    public Curve FireRateCurve { get; init; } = Curve.Constant(1);

    /// <summary>How long after raising the weapon automatic fire may start.</summary>
    public float TimeToAutoFireSeconds { get; init; } = 0.5f;

    // How long the crosshair must rest on an enemy before the weapon fires by itself.
    public float PrimaryTimeToStartAutoFire { get; init; } = 0.25f;
    public float SecondaryTimeToStartAutoFire { get; init; } = 0.25f;
    public Vector2[] AutoFireRaycasts { get; init; } = [];

    /// <summary>The shots of one burst.</summary>
    [GoogleSheet] public int BurstRate { get; init; }

    /// <summary>Seconds between the shots of a burst; at 0 they all leave at once.</summary>
    [GoogleSheet] public float BurstFireRate { get; init; }

    [GoogleSheet] public float BurstDelayBetweenSeries { get; init; }

    // Where shots go and what they do there.
    public RecoilDataSO? RecoilData { get; init; }
    public RecoilDataSO? PatternData { get; init; }
    public bool HeadshotsEnabled { get; init; } = true;
    public DamagePerRange PlayerDamage { get; init; } = new();
    public DamagePerRange ObstaclesDamage { get; init; } = new();
    public bool LinearDamageCalculations { get; init; }
    public WeaponUpgradeStats[] LevelUpgrades { get; init; } = [];
    public RagdollWeaponForce RagdollWeaponForce { get; init; }

    // The crosshair's spread.
    [GoogleSheet] public float AimTimeSeconds { get; init; } = 2;
    public float AimSizeMax { get; init; } = 100;
    public float AimSizeMin { get; init; } = 100;
    public float AutoFireAimSizeIncrease { get; init; } = 10;

    // The crosshair's way under a finger; heights are shares of the aiming panel.
    [GoogleSheet] public float CrosshairPositionY { get; init; } = 0.3f;
    public float MaxCrosshairYPosition { get; init; } = 0.5f;
    public float CrouchMaxCrosshairYPosition { get; init; } = 0.5f;
    public float CrosshairPositionToStartAutoFire { get; init; } = 0.25f;
    [GoogleSheet] public float DragDistanceToMoveCrosshairYInch { get; init; }
    [GoogleSheet] public XMultiplierOverDistanceCurveType XMultiplierOverDistanceCurvePrimary { get; init; }
    [GoogleSheet] public XMultiplierOverDistanceCurveType XMultiplierOverDistanceCurveSecondary { get; init; }

    // The crosshair's look.
    public required CrosshairStyle Crosshair { get; init; }
    public required CrosshairStyle SecondaryCrosshair { get; init; }
    public CrosshairDisplayStyle CrosshairDisplayStyle { get; init; }
    public bool DrawFireRate { get; init; } = true;
    public bool AutoScaleCrosshair { get; init; }
    public Colour CrosshairColor { get; init; } = Colour.White;
    public Colour PrimaryCrosshairColor { get; init; } = Colour.Green;
    public Colour AltPrimaryCrosshairColor { get; init; } = Colour.Yellow;
    public Colour SecondaryFireModeCrosshairColor { get; init; } = Colour.Red;
    public Colour AltSecondaryFireModeCrosshairColor { get; init; } = new(1, 0, 1, 1);
    public Colour CrosshairReloadingColor { get; init; } = Colour.Red;
    public Colour CrosshairFireRateColor { get; init; } = Colour.Yellow;

    // The weapon's look and sound.
    public string Model { get; init; } = "";
    public bool DoubleHanded { get; init; }
    public string? BulletTemplate { get; init; }
    public string? UIBulletTemplate { get; init; }
    public string? WeaponSprite { get; init; }
    public string? LootBoxSprite { get; init; }
    public string? ShootSound { get; init; }
    public string? FppAnimatorOverrideController { get; init; }
    public string? TppAnimatorOverrideController { get; init; }
    public int ShotId { get; init; }

    // What it does to the cameras.
    public required CameraSettings CamerasSettings { get; init; }
    public required CameraSettings CamerasSettingsMix { get; init; }
    [GoogleSheet] public bool AlwaysChangeFOVOnFireModeChange { get; init; }
    public float NoiseAmplitude { get; init; } = 0.15f;
    public float NoiseDuration { get; init; } = 0.1f;
    public float TppCameraShakeStrength { get; init; }
    public float TppCameraShakeDuration { get; init; } = 1;

    // Kept in the asset for its designers; the game goes by none of these.
    [GoogleSheet] public float DoubleTapFireModeChangeMaxDistance { get; init; } = 120;
    public float AutoFireRecoil { get; init; } = 5;
    public float CrosshairZDistance { get; init; } = 10;
    public bool ShowTrailEffectOnHit { get; init; } = true;

    /// <summary>A tab's title holds no underscore.</summary>
    public override string Name => Weapon.ToString().Replace('_', ' ');

    public bool ProAimEnabled => !SettingsManager.GetBool(Weapon, WeaponSetting.ShootingStyleCasual);

    protected override WeaponType SettingsKey => Weapon;
}
