namespace Zarvel.Game.Combat;

// SHELL(combat)
public sealed record WeaponSettingsSO
{
    public bool DoubleHanded { get; init; }
    public bool AlwaysChangeFOVOnFireModeChange { get; init; }
    public float NoiseAmplitude { get; init; }
    public float NoiseDuration { get; init; }
    public float TppCameraShakeStrength { get; init; }
    public float TppCameraShakeDuration { get; init; }
    public (float PrimaryFov, float SecondaryFov, float BodyDistance, float SecondaryBodyDistance) CamerasSettings { get; init; }
    public (float PrimaryFov, float SecondaryFov) CamerasSettingsMix { get; init; }

    /// <summary>A weapon; its name is its item id and the prefix of its setting keys.</summary>
    public enum WeaponType
    {
        All,
        NoWeapon,
        Glock,
        M4,
        M16,
        Rifle,
        Shotgun,
        Sniper,
        Destroyer,
        Magnum,
        MP5,
        MP6,
        RailGun,
        RK500,
        TheReaper,
        Uzi,
        Shorty,
        Anihilator,
        VK_47,
        Grenades,
        TwoBarrel,
        Mine,
    }

    /// <summary>A family of weapons.</summary>
    public enum WeaponCategory
    {
        All,
        NoWeapon,
        SideArm,
        Shotguns,
        Smgs,
        Rifles,
        Heavy,
        Snipers,
        Grenades,
    }

    /// <summary>How a weapon answers its trigger.</summary>
    public enum FireMode
    {
        Single,
        None,
        Static,
        FullAuto,
        FullAutoWithAutoFire,
        Burst,
        BurstFullAuto,
    }
}
