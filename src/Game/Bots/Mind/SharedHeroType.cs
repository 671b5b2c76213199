namespace Zarvel.Game.Bots;

/// <summary>A tree variable that holds a class of hero.</summary>
public sealed class SharedHeroType : Shared<HeroType>;
