namespace Zarvel.Game.Core;

/// <summary>Where save files go. Another version starts with an empty folder and empty preferences.</summary>
public sealed record SaveSystemSettings
{
    public string SaveDataFolder { get; init; } = "saves";

    public string SaveDataExtension { get; init; } = ".sav";

    public string SaveDataVersion { get; init; } = "1.00";

    public string DefaultSaveDataSlot { get; init; } = "default";
}
