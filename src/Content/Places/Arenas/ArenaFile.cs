namespace Zarvel.Content;

/// <summary>An arena as its file has it: team 1's half and the middle zone.</summary>
sealed record ArenaFile
{
    public required string Name { get; init; }
    public string About { get; init; } = "";
    public required Dictionary<string, string> Scenes { get; init; }
    public Lighting Lighting { get; init; } = new();
    public Dictionary<string, string> Colours { get; init; } = [];
    public required ArenaFixtures Fixtures { get; init; }
    public required ArenaZone[] Zones { get; init; }

    /// <summary>For each pillar mode, from team 1's end to the middle one.</summary>
    public Dictionary<string, ArenaSection[]> Sections { get; init; } = [];

    public PlacedBox[] EveryZone { get; init; } = [];
    public PlacedBox[] Scenery { get; init; } = [];
    public FloorMark[] Floor { get; init; } = [];

    /// <summary>The side of the floor's slabs.</summary>
    public float FloorTile { get; init; } = 2.5f;
}
