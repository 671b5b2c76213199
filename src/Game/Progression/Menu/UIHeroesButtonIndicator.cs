namespace Zarvel.Game.Progression;

/// <summary>Counts the heroes whose next level the player can pay.</summary>
public sealed class UIHeroesButtonIndicator : UIButtonIndicator
{
    [Inject] HeroList _heroList = null!;
    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;

    protected override int Count => _heroList.GetIds().Count(_heroUpgradeSystem.CanUpgrade);

    protected override void OnCreated() => _heroUpgradeSystem.OnHeroCardsChange += OnHeroCardsChange;

    protected override void OnDestroyed() => _heroUpgradeSystem.OnHeroCardsChange -= OnHeroCardsChange;

    void OnHeroCardsChange(string heroId, int before, int after) => Refresh();
}
