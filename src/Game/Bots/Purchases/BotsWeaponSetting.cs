namespace Zarvel.Game.Bots;

/// <summary>How a bot fights with one kind of weapon.</summary>
public sealed record BotsWeaponSetting
{
    public WeaponSettingsSO.WeaponType WeaponType { get; init; }
    public required float MinDistance { get; init; }
    public required float MaxDistance { get; init; }
    public required float OptimalDistance { get; init; }
    public WeaponRange Range { get; init; }

    /// <summary>Seconds for which a bot keeps firing in one burst.</summary>
    public RangedFloat SeriesShootingDuration { get; init; } = new(1, 1);
}
