namespace Zarvel.Content;

/// <summary>An arena's sections as the zones of a territory, each with its pillar and barriers, and the mode beside them.</summary>
class TerritoryLine(Arena arena, IReadOnlyList<ArenaSection> sections, TerritoryModeSettingsSO settings)
{
    const float ZoneHeight = 10;

    /// <summary>Two neighbours' barriers stand back to back, each this far inside its own zone.</summary>
    const float BarrierInset = 0.12f;

    static readonly Mesh Curtain = Frames.Curtain(Frames.Height);
    static readonly Mesh Threshold = Frames.Lights([(Vector3.Zero, new(Arena.Width, 0.05f, 0.1f))]);
    static readonly Mesh Rail = Frames.Lights([(Vector3.Up * Frames.Height, new(Arena.Width, 0.06f, 0.06f))]);

    protected PillarKit Kit { get; } = new(arena);
    protected IReadOnlyList<ArenaSection> Sections => sections;
    protected TerritoryModeSettingsSO Settings => settings;

    public virtual SceneObject Create()
    {
        TerritoryZone[] zones = [.. Enumerable.Range(0, sections.Count).Select(Zone)];
        var line = Kit.Root("Territory");
        line.Add(new SceneObject("Mode") { Mode(zones) });
        foreach (var (index, zone) in zones.Index())
        {
            (zone.Team1PreviousZone, zone.Team2PreviousZone) = (zones.ElementAtOrDefault(index - 1), zones.ElementAtOrDefault(index + 1));
            line.Add(zone.SceneObject);
            line.Add(zone.Pillar!.SceneObject);
            foreach (var barrier in zone.Team1Barriers.Concat(zone.Team2Barriers))
                line.Add(barrier.SceneObject);
        }

        return line;
    }

    protected virtual TerritoryModeManager Mode(TerritoryZone[] zones) => new() { TerritorySettings = settings, Zones = zones };

    protected virtual TerritoryZone NewZone(int index, TerritoryZone.Setup setup) => new(setup)
    {
        PlacedOwnership = sections[index].Owner,
        Pillar = Kit.Pillar(sections[index], pillar => new TerritoryPillar(pillar, settings)),
    };

    /// <summary>Where the section begins as team 1 comes, or for a side of 1 where it ends.</summary>
    protected static Vector3 EdgeOf(ArenaSection section, int side, float inset = 0) =>
        section.Middle + Vector3.Forward * side * (section.Depth / 2 - inset);

    TerritoryZone Zone(int index)
    {
        var section = sections[index];
        var made = Kit.Section(section);
        var points = made.GetAll<PlayerSpawnPoint>(In.Children);
        var middle = arena.Zones[Arena.ZoneAt(section.Pillar!.Value.Z)];

        // Only its bounds are asked, so it stays out of every query and contact.
        made.Add(new Collider { Half = new Vector3(Arena.Width, ZoneHeight, section.Depth) / 2, Trigger = true, Enabled = false });
        return made.Add(NewZone(index, new()
        {
            Team1Barriers = index == 0 ? [] : [Barrier(EdgeOf(section, -1, BarrierInset))],
            Team2Barriers = index == sections.Count - 1 ? [] : [Barrier(EdgeOf(section, 1, BarrierInset))],
            Team1SpawnPoint = points.Find(point => point.Team == Ownership.Team1),
            Team2SpawnPoint = points.Find(point => point.Team == Ownership.Team2),
            Team1EconomySettings = Values.Named<EconomyDamageSO>(middle.Team1EconomySettings),
            Team2EconomySettings = Values.Named<EconomyDamageSO>(middle.Team2EconomySettings),
        }));
    }

    TerritoryBarrier Barrier(Vector3 at)
    {
        // Its layer is in no mask of a shot or of a bot's sight, and only a person's capsule meets it.
        var curtain = Frames.Part("Curtain", Curtain, Kit.Curtain.Neutral);
        curtain.SceneObject.Layer = GameLayers.Gate;
        var half = new Vector3(Arena.Width / 2, Frames.Height / 2, 0.1f);
        var wall = curtain.SceneObject.Add(new Collider { Centre = Vector3.Up * half.Y, Half = half });
        var threshold = Frames.Part("Threshold", Threshold, Kit.Curtain.Neutral);
        var rail = Frames.Part("Rail", Rail, Looks.Material("LightNeutral")).SceneObject;
        var barrier = new SceneObject("Barrier") { curtain.SceneObject, threshold.SceneObject, rail };
        barrier.LocalPosition = at;
        return barrier.Add(new TerritoryBarrier
        {
            TerritoryModeSettings = settings, Delay = settings.BarrierTime > 0,
            Team1Material = Kit.Curtain.Team1, Team2Material = Kit.Curtain.Team2, NeutralMaterial = Kit.Curtain.Neutral,
            Renderer = curtain, PanelLights = [threshold], Light = rail, Colliders = [wall],
        });
    }
}
