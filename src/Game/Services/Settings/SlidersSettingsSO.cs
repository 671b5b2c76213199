namespace Zarvel.Game.Services;

/// <summary>
/// Range and default of every setting. A key with {0} in place of the weapon serves all weapons without a row of their own.
/// </summary>
public sealed record SlidersSettingsSO
{
    public WeaponsListSO? WeaponsList { get; init; }
    public IReadOnlyList<SliderSettings> Settings { get; init; } = [];
}

/// <summary>Range and default of one setting.</summary>
public sealed record SliderSettings(string Key, float MinValue, float MaxValue, float DefaultValue)
{
    public bool DefaultBoolValue => DefaultValue != 0;

    public float DefaultPosition => Maths.InverseLerp(MinValue, MaxValue, DefaultValue);
}
