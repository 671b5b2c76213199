/*
 * Plays the yard by other rules: the line of zones is built as in the base record, but around a
 * ball manager, with a ball added to it. Installers, bot guides and fixtures extend the base's,
 * while round end, replay and round summary are inherited unchanged.
 */
namespace Zarvel.Content;

/// <summary>The yard with a ball, which must be carried into the enemy's last zone.</summary>
public sealed record BallParts : YardParts
{
    /// <summary>
    /// Runs after the base initializer, so these settings replace the "Yard" ones already looked up
    /// there.
    /// </summary>
    public BallParts() => Settings = Values.Named<YardModeSettingsSO>("Ball");

    public override IEnumerable<Installer> Installers() => [.. base.Installers(), new BallModeInstaller()];

    public override SceneObject Rules(Arena arena)
    {
        var line = YardLine.Create(arena, new BallModeManager
        {
            YardModeSettingsSO = Settings,
            PointsTacticsSettings = Values.Get<YardModePointsTacticsSettingsSO>(),
        });
        line.Add(MatchBall.Create(arena));
        return line;
    }

    public override IEnumerable<Component> BotGuides() => [.. base.BotGuides(), new GameBrain()];

    public override SceneObject Fixtures(Arena arena) => new("Ball Fixtures") { base.Fixtures(arena), GoalLines.Create() };

    public override Widget Goals() => HudBall.Signs();

    public override Widget Score() => HudBall.Score();

    public override Widget Briefing() => HudNotices.Rules(HudBall.Texts["Rules"]);
}
