namespace Zarvel.Game.Combat;

public sealed partial record WeaponSettingsSO
{
    /// <summary>
    /// Which weapon this is. Stored as its number, so a new one goes to the end.
    /// The names are inventory item ids and prefixes of user-setting keys.
    /// </summary>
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

    /// <summary>The group under which menus list a weapon.</summary>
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

    /// <summary>How a weapon answers its trigger; <see cref="None"/> marks a mode that it does not have.</summary>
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

    /// <summary>Field of view and distance of the aiming cameras, for both families of fire modes.</summary>
    public sealed record CameraSettings
    {
        public required float PrimaryFov { get; init; }
        public required float SecondaryFov { get; init; }
        public required float BodyDistance { get; init; }
        public required float SecondaryBodyDistance { get; init; }
    }

    /// <summary>Damage by distance, in order of rising distance.</summary>
    public sealed record DamagePerRange
    {
        public DamagePerRangeData[] Data { get; init; } = [];
    }

    /// <summary>The damage of a hit up to a distance.</summary>
    public readonly record struct DamagePerRangeData(float Damage, float Distance);

    /// <summary>The pictures and sizes of a crosshair and of the progress ring around it.</summary>
    public sealed record CrosshairStyle
    {
        public string Sprite { get; init; } = "";
        public float Size { get; init; } = 30;
        public string AutoFireProgressSprite { get; init; } = "";
        public required float AutoFireProgressSize { get; init; }
    }
}
