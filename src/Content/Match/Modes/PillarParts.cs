namespace Zarvel.Content;

/// <summary>What the modes around pillars have in common. An arena lays out its sections for each under the mode's name.</summary>
public abstract record PillarParts(string Name) : ModeParts
{
    protected ScreenTexts Texts => MatchHud.Texts[Name];

    protected virtual bool PlaysForScores => true;

    public override IEnumerable<Installer> Installers() => [];

    /// <summary>Bots find the pillars by themselves.</summary>
    public override IEnumerable<Component> BotGuides() => [];

    public override SceneObject Fixtures(Arena arena) =>
        new("Fixtures") { new SectionLights(arena.SectionsFor(Name)), Scoreboard.Of(arena, showsScores: PlaysForScores) };

    public override Widget Briefing() => HudPillars.Briefing(Texts);

    public override Widget RoundEnd() => HudRoundBoard.Create();
}

/// <summary>A line of five zones that are taken pillar by pillar.</summary>
public sealed record TerritoryParts() : PillarParts("Territory")
{
    public TerritoryModeSettingsSO Settings { get; init; } = Values.Get<TerritoryModeSettingsSO>();

    public override SceneObject Rules(Arena arena) => new TerritoryLine(arena, arena.SectionsFor(Name), Settings).Create();

    public override Widget Goals() => HudPillars.Signs(Texts["Sign"]);

    public override Widget Score() => HudPillars.TerritoryScore(Settings, Texts);
}

/// <summary>The same line, fought over one war zone at a time.</summary>
public sealed record LimitedZoneParts() : PillarParts("LimitedZone")
{
    public TerritoryLimitedZoneModeSettingsSO Settings { get; init; } = Values.Get<TerritoryLimitedZoneModeSettingsSO>();

    protected override bool PlaysForScores => false;

    public override SceneObject Rules(Arena arena) => new LimitedZoneLine(arena, arena.SectionsFor(Name), Settings).Create();

    public override Widget Goals() => HudPillars.Signs(Texts["Sign"]).Holding(HudLimitedZones.GateClocks());

    public override Widget Score() => HudLimitedZones.Score(Settings, Texts);

    /// <summary>It has one round, whose end is the game's.</summary>
    public override Widget RoundEnd() => MatchHud.Group("Round End");
}

/// <summary>Three pillars in the open, each of which scores for whoever holds it.</summary>
public sealed record DominationParts() : PillarParts("Domination")
{
    public DominationSettingsSO Settings { get; init; } = Values.Get<DominationSettingsSO>();

    public override SceneObject Rules(Arena arena) => DominationField.Create(arena, arena.SectionsFor(Name), Settings);

    public override SceneObject Fixtures(Arena arena) => new("Domination Fixtures") { base.Fixtures(arena), new PillarCues() };

    public override Widget Goals() => HudPillars.Markers();

    public override Widget Score() => HudPillars.DominationScore(Settings, Texts);

    public override Widget RoundEnd() => base.RoundEnd().Holding(HudRoundBoard.DominationEnd(Texts));
}
