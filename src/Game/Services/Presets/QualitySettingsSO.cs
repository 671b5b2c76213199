namespace Zarvel.Game.Services;

/// <summary>Which quality levels suit which machine.</summary>
public sealed record QualitySettingsSO
{
    public required QualityPreset Default { get; init; }

    /// <summary>Those of one platform stand from the most memory down, since the first that fits is taken.</summary>
    public IReadOnlyList<DeviceQualityPreset> Presets { get; init; } = [];

    public QualityPreset ForThisDevice => Get(DeviceMemory.GetAvailableMegabytes(), Device.Platform);

    public QualityPreset Get(float availableMemoryInMegabytes, Platform platform) =>
        Presets.FirstOrDefault(preset => preset.Platform == platform && preset.MinAvailableMemoryInMegabytes <= availableMemoryInMegabytes)
            ?.Quality ?? Default;
}

/// <summary>The preset for devices of a platform with at least so much memory.</summary>
public sealed record DeviceQualityPreset(Platform Platform, float MinAvailableMemoryInMegabytes, QualityPreset Quality);

/// <summary>The quality levels of match, menu and summary.</summary>
public sealed record QualityPreset(string GameplayQualityLevel, string MenuQualityLevel, string SummaryQualityLevel);
