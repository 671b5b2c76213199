namespace Zarvel.Game.Bots;

/// <summary>Carries the skill at which a bot plays.</summary>
public sealed class BotParameters : Component
{
    /// <summary>A middling one until the match's difficulty has given the bot its own.</summary>
    public BotSkillPreset SkillPreset { get; set; } = new();
}
