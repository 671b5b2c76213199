namespace Zarvel.Game.Progression;

/// <summary>The cards of one hero class: always three, of which the last may be empty.</summary>
public sealed class UIPlayerTypeGroup : Component
{
    const int CardCount = 3;

    public required Widget _container;
    public required Template<UIHeroCard> _cardTemplate;
    public UIGroupDetails? _groupDetails;
    [Inject] Context _instantiator = null!;
    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    Action<UIHeroCard>? _onSelect;

    public List<UIHeroCard> Items { get; } = [];

    public void SetData(IReadOnlyList<Hero> heroes)
    {
        for (var index = 0; index < CardCount; index++)
        {
            var card = _instantiator.Create(_cardTemplate, _container.SceneObject);
            Items.Add(card);
            if (index >= heroes.Count)
                continue;

            card.SetData(heroes[index], _heroUpgradeSystem.GetLevelFor(heroes[index].Id));
            card.AddSelectListener(tapped => _onSelect?.Invoke(tapped));
        }
    }

    public void AddSelectListener(Action<UIHeroCard> callback) => _onSelect = callback;
}
