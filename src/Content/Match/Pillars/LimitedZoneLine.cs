namespace Zarvel.Content;

/// <summary>A territory's line whose zones can become the war zone, with a gate that two neighbours share at every border.</summary>
sealed class LimitedZoneLine(Arena arena, IReadOnlyList<ArenaSection> sections, TerritoryLimitedZoneModeSettingsSO settings)
    : TerritoryLine(arena, sections, settings)
{
    TerritoryGate[] Gates => field ??= [.. Sections.Skip(1).Select(section => ZoneGate.Create(EdgeOf(section, -1), Kit.Solid))];

    public override SceneObject Create()
    {
        var line = base.Create();
        foreach (var gate in Gates)
            line.Add(gate.SceneObject);
        return line;
    }

    protected override TerritoryModeManager Mode(TerritoryZone[] zones) =>
        new TerritoryLimitedZoneModeManager { TerritorySettings = Settings, Zones = zones };

    protected override TerritoryZone NewZone(int index, TerritoryZone.Setup setup)
    {
        var section = Sections[index];
        var pillar = Kit.Pillar(section, made => new LimitedZonePillar(made, Settings));
        var kerbs = Kerbs(section);
        pillar.SceneObject.Add(kerbs.SceneObject).LocalPosition = section.Middle - section.Pillar!.Value;
        return new TerritoryLimitedZone(setup)
        {
            PlacedOwnership = section.Owner,
            InitialOwnership = section.Owner,
            Pillar = pillar,
            MaterialsTochange = [Kit.Solid.For(kerbs)],
            Gates = new(index == 0 ? [] : [Gates[index - 1]], index == Gates.Length ? [] : [Gates[index]]),
        };
    }

    /// <summary>Strips at the foot of both walls, in the colour of the team that owns the zone or is taking it.</summary>
    Renderer Kerbs(ArenaSection section)
    {
        var (at, size) = (Vector3.Right * (Frames.HalfWidth - 0.1f), new Vector3(0.3f, 0.12f, section.Depth - 1));
        return Frames.Part("Kerbs", Frames.Lights([(at, size), (-at, size)]), Kit.Solid.Of(section.Owner));
    }
}
