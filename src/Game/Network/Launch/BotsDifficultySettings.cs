namespace Zarvel.Game.Network;

/// <summary>Steps added to the bots' base difficulty, on the enemy's team and on the local player's.</summary>
public readonly record struct BotsDifficultySettings(int EnemyBotsDifficultyOffset, int AllyBotsDifficultyOffset);
