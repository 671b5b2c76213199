namespace Zarvel.Game.Progression;

/// <summary>Groups the heroes by class for one match, and keeps the local player's choice.</summary>
public sealed class GamePlayHeroController(HeroList heroList) : IInitialize
{
    static readonly HeroType[] ClassOrder = [HeroType.Runner, HeroType.Support, HeroType.Defender];

    public event Action? OnChanged;

    public IReadOnlyDictionary<HeroType, List<Hero>> HeroesClasses { get; } =
        ClassOrder.ToDictionary(type => type, type => heroList.Heroes.Where(hero => hero.HeroType == type).ToList());

    public Hero CurrentlySelectedHero { get; private set; } = null!;

    public void Initialize() => SelectHero(HeroesClasses[HeroType.Support][0]);

    public void SelectHero(Hero hero)
    {
        CurrentlySelectedHero = hero;
        OnChanged?.Invoke();
    }
}
