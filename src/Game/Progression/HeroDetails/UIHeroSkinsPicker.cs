namespace Zarvel.Game.Progression;

/// <summary>Lists the looks of a hero, his own first.</summary>
public sealed class UIHeroSkinsPicker : Component
{
    public required Widget _container;
    public required Template<UIHeroSkinElement> _elementTemplate;
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] HeroSkinsSO _catalogue = null!;
    [Inject] Context _instantiator = null!;

    protected override void OnStarted()
    {
        _container.SceneObject.DestroyChildren();
        Add(skinId: null);
        foreach (var skin in _catalogue.GetSkinsForHero(_request.ShownHeroId) ?? [])
            Add(skin.Id);
    }

    void Add(string? skinId) => _instantiator.Create(_elementTemplate, _container.SceneObject).Initialize(_request.ShownHeroId, skinId);
}
