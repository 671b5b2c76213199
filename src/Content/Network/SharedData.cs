namespace Zarvel.Content;

/// <summary>The data that a server and its guests must have alike, or they would see other walls and other damage.</summary>
public static class SharedData
{
    static readonly string[] Files =
    [
        "arenas/*", "economy.json", "grenades.json", "hero-levels.json", "hero-parts.txt", "layers.json", "modes.json", "movement.json", "obstacles.json",
        "perks.json", "shop-prices.json", "vitals.json", "weapons.json",
    ];

    static readonly Lazy<uint> OfThisBuild = new(() => HashOf(DataFiles.Folder));

    /// <summary>Equal in two builds that may play together.</summary>
    public static uint Hash => OfThisBuild.Value;

    public static uint HashOf(string folder) => Files
        .SelectMany(pattern => Directory.GetFiles(folder, pattern).Order(StringComparer.Ordinal))
        .SelectMany(File.ReadLines) // Git may give Windows other line ends.
        .Aggregate(0u, (hash, line) => Wire.Hash(line, hash));
}
