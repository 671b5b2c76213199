namespace Zarvel.Game.Bots;

// SHELL(bots)
public sealed class GameplayBotsDifficultyManager : Component
{
    public int Difficulty => 0;
}
