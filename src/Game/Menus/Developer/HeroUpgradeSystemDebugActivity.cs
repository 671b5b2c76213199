/*
 * Fills the container with one row for each hero in the list, and shows a toast when the upgrade
 * system reports new cards or a new level. The rows make the changes themselves; this screen only
 * listens, from its start until it is destroyed.
 */
namespace Zarvel.Game.Menus;

/// <summary>Lets a developer see and change every hero's level and cards.</summary>
public sealed class HeroUpgradeSystemDebugActivity : Component
{
    public const string Path = "UI/Activities/Debug/HeroUpgradeSystemDebugActivity";

    public required Template<HeroUpgradeSystemDebugItem> _itemTemplate;
    public required Widget _container;

    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    [Inject] Context _instantiator = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] UIToastMessage _uiToastMessage = null!;

    protected override void OnStarted()
    {
        _heroUpgradeSystem.OnHeroCardsChange += OnHeroCardsChange;
        _heroUpgradeSystem.OnHeroLevelUp += OnHeroLevelUp;
        foreach (var hero in _heroList.Heroes)
            _instantiator.Create(_itemTemplate, _container.SceneObject).Set(hero);
    }

    protected override void OnDestroyed()
    {
        // The upgrade system holds these handlers, so if they stayed it would go on calling a
        // screen that is gone.
        _heroUpgradeSystem.OnHeroCardsChange -= OnHeroCardsChange;
        _heroUpgradeSystem.OnHeroLevelUp -= OnHeroLevelUp;
    }

    void OnHeroCardsChange(string heroId, int before, int after)
    {
        // Only a gain is announced: from 5 to 8 cards reads "Added 3 cards", while a fall from 8
        // to 5 shows nothing.
        if (after > before)
            _uiToastMessage.Show($"Added {after - before} cards for {heroId}");
    }

    void OnHeroLevelUp(string heroId, int before, int after) => _uiToastMessage.Show($"Hero {heroId} leveled up to: {after}");
}
