/*
 * Builds pillars, section objects and spawn groups for the domination and territory lines. One kit
 * must serve a whole scene, because it counts the pillars for their letters and owns the paints
 * their renderers share. Root puts those paints into the scene as components, and it may be called
 * before or after the pillars are made. Pillar and Section return things that the caller still has
 * to add to the scene.
 */
namespace Zarvel.Content;

/// <summary>Makes the objects of one scene's pillars and sections, and holds the paints that they share.</summary>
sealed class PillarKit(Arena arena)
{
    /// <summary>Of the ring in which a fighter counts.</summary>
    const float Radius = 3;

    /// <summary>
    /// Taken off the trigger's radius: a body this wide touches a trigger of 2.7 when its centre is
    /// 3 away, on the drawn ring.
    /// </summary>
    const float FighterRadius = 0.3f;
    const float BarRadius = 5;

    // It floats, so that it stands in nobody's way and stops no shot.
    const float CrystalFoot = 2.7f;
    public const float Height = 5;

    static readonly Mesh Body = new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, gloss: 0.6f, glow: 0.3f);
        // The crystal, from 2.7 up to a tip at 4.6; below it come the floor ring, 2.86 to 3 wide,
        // and a small base plate.
        mesh.Lathe([new(0, CrystalFoot), new(0.5f, CrystalFoot + 0.7f), new(0.36f, Height - 0.9f), new(0, Height - 0.4f)], sides: 5);
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 1);
        mesh.Lathe([new(Radius, 0), new(Radius, 0.03f), new(Radius - 0.14f, 0.03f), new(Radius - 0.14f, 0)], sides: 48);
        mesh.Lathe([new(0.45f, 0), new(0.4f, 0.05f), new(0, 0.05f)], sides: 12);
    });

    static readonly Mesh Fence = new(mesh => mesh.Lathe([new(Radius, 0), new(Radius, 0.6f)], sides: 48));
    /// <summary>
    /// Ends at 3.9, inside the crystal, so no gap shows between them.
    /// </summary>
    static readonly Mesh Shaft = new(mesh => mesh.Lathe([new(0.36f, 0), new(0.2f, CrystalFoot + 1.2f)], sides: 12));
    /// <summary>
    /// Drawn at full radius because PillarGlow scales it by the progress: half a capture shows a
    /// disc of 1.5.
    /// </summary>
    static readonly Mesh Disc = new(mesh => mesh.Lathe([new(Radius, 0.025f), new(0, 0.025f)], sides: 48));

    int _pillarsMade;

    public OwnerPaint Solid { get; } = new(Surface.Solid);
    /// <summary>
    /// A given neutral colour keeps its own alpha, so here the teams get 0.6 and neutral 0.2.
    /// </summary>
    public OwnerPaint Curtain { get; } = new(Surface.Curtain, alpha: 0.6f, neutral: Looks.ColourOf("Warm").WithAlpha(0.2f));
    OwnerPaint Beam { get; } = new(Surface.Curtain, alpha: 0.9f);
    OwnerPaint Veil { get; } = new(Surface.Veil, alpha: 0.4f);

    /// <summary>
    /// A switch of team view recolours these materials in place, which changes all renderers that
    /// use them.
    /// </summary>
    public SceneObject Root(string name) => new(name) { Solid, Curtain, Beam, Veil };

    /// <summary>Pillars are named by letters, from team 1's end.</summary>
    public T Pillar<T>(ArenaSection section, Func<PillarBase.Setup, T> make) where T : PillarBase
    {
        // Only sections with a pillar use up a letter, so after a base the first pillar is still
        // A.
        var name = $"{(char)('A' + _pillarsMade++)}";
        // Made before the pillar, whose setup takes it.
        var bar = Volume("Bar", BarRadius).Add(new DominationPillarProgress());
        var pillar = make(new(name, Height, section.Owner, Solid.Team1, Solid.Team2, Solid.Neutral, bar));
        var made = Volume($"Pillar {name}", Radius - FighterRadius);
        // The section must have a pillar, or reading the value throws.
        made.LocalPosition = section.Pillar!.Value;
        made.Add(new Renderer { Mesh = Body, CastsShadow = false });
        made.Add(pillar);
        made.Add(bar.SceneObject);

        Renderer[] lights = [Frames.Part("Fence", Fence, Beam.Neutral), Frames.Part("Shaft", Shaft, Beam.Neutral)];
        var fill = Frames.Part("Fill", Disc, Veil.Neutral);
        foreach (var part in lights.Append(fill))
            made.Add(part.SceneObject);
        // Its first step always paints, since nothing has been shown yet, so the neutral materials
        // above last only until then.
        made.Add(new PillarGlow(pillar, lights, Beam, fill, Veil));
        return pillar;
    }

    /// <summary>The object of a section, with each team's spawn points below it.</summary>
    public SceneObject Section(ArenaSection section)
    {
        var made = new SceneObject($"Zones {section.FirstZone} to {section.LastZone}") { LocalPosition = section.Middle };
        AddSpawnPoints(made, Ownership.Team1, section.Team1SpawnZone);
        AddSpawnPoints(made, Ownership.Team2, section.Team2SpawnZone);
        return made;
    }

    static SceneObject Volume(string name, float radius)
    {
        var volume = new SceneObject(name) { Layer = GameLayers.Trigger };
        volume.Add(new Collider { Radius = radius, Half = Vector3.Up, Centre = Vector3.Up, Trigger = true });
        return volume;
    }

    void AddSpawnPoints(SceneObject section, Ownership team, int? zoneIndex)
    {
        // A team without a spawn zone here gets no group at all.
        if (zoneIndex is null)
            return;
        var zone = arena.Zones[zoneIndex.Value];
        // The group is a child of the section, so the section's position is subtracted: a zone at
        // z 30 in a section at z 25 gives 5.
        var group = section.Add(new SceneObject($"{team} Spawn Points") { LocalPosition = zone.Middle - section.LocalPosition });
        group.Add(new TeamRespawnPositions { TeamId = (int)team });
        foreach (var point in zone.PlayerSpawnPoints.Where(point => point.Team == team))
            group.Add(point.Create(Vector3.Zero));
    }
}
