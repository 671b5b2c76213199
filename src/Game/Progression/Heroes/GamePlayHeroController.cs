namespace Zarvel.Game.Progression;

/// <summary>Groups the heroes by class for one match, and keeps the local player's choice.</summary>
public sealed class GamePlayHeroController(HeroList heroList) : IInitialize
{
    static readonly HeroType[] ClassOrder = [HeroType.Runner, HeroType.Support, HeroType.Defender];

    public event Action? OnChanged;

    /// <summary>Another card was tapped in the open selection: what the hero brings is handed out at once, so that the shop goes by it.</summary>
    public event Action<Hero>? OnPicked;

    public IReadOnlyDictionary<HeroType, List<Hero>> HeroesClasses { get; } =
        ClassOrder.ToDictionary(type => type, type => heroList.Heroes.Where(hero => hero.HeroType == type).ToList());

    public Hero CurrentlySelectedHero { get; private set; } = null!;

    public void Initialize() => SelectHero(HeroesClasses[HeroType.Support][0]);

    public void Pick(Hero hero) => OnPicked?.Invoke(hero);

    public void SelectHero(Hero hero)
    {
        CurrentlySelectedHero = hero;
        OnChanged?.Invoke();
    }
}
