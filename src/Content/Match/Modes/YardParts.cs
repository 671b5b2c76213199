/*
 * Supplies the scene of a match with the yard's rules, bot waypoints, fixtures and HUD widgets,
 * and is the base that the ball mode builds on. The scene builder asks for the installers first,
 * then the rules.
 */
namespace Zarvel.Content;

/// <summary>The tug of war over the line of zones, played for points.</summary>
public record YardParts : ModeParts
{
    /// <summary>
    /// Settable during construction, so a derived constructor or a "with" copy can swap it before
    /// Rules reads it.
    /// </summary>
    public YardModeSettingsSO Settings { get; init; } = Values.Named<YardModeSettingsSO>("Yard");

    public override IEnumerable<Installer> Installers() => [new YardModeInstaller()];

    public override SceneObject Rules(Arena arena) => YardLine.Create(arena, new YardModePointsManager
    {
        YardModeSettingsSO = Settings,
        PointsTacticsSettings = Values.Get<YardModePointsTacticsSettingsSO>(),
    });

    public override IEnumerable<Component> BotGuides() => [new YardModeBotWaypoints()];

    public override SceneObject Fixtures(Arena arena) => YardFixtures.Create(arena);

    public override Widget Briefing() => HudNotices.Rules(MatchHud.Texts[nameof(UIMatchRules)]["_leagueRules"]["Line"]);

    public override Widget Goals() => HudMarks.NextZone();

    public override Widget Score() => HudScore.Create();

    public override Widget RoundEnd() => HudNotices.RoundEnd();

    /// <summary>
    /// The base record returns null here and for the summary; this mode supplies both.
    /// </summary>
    public override Widget? Replay(Arena arena) => HudReplay.Create(arena);

    public override Widget? RoundSummary() => HudRoundSummary.Create();
}
