/*
 * Holds the skill preset that GameplayBotsDifficultyManager assigns, null until then.
 */
namespace Zarvel.Game.Bots;

// SHELL(bots)
public sealed class BotParameters : Component
{
    public BotSkillPreset? SkillPreset { get; set; }
}
