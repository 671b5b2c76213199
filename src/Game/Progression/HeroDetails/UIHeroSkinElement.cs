namespace Zarvel.Game.Progression;

/// <summary>One look of a hero. A tap tries it on, and keeps it on if the player owns it.</summary>
public sealed class UIHeroSkinElement : Component
{
    public required Button _button;
    public required Picture _icon;
    public required Widget _lockedMark;
    public required Widget _selectedMark;
    [Inject] HeroSkinsManager _skins = null!;
    [Inject] HeroSkinsSO _catalogue = null!;
    string _heroId = HeroDetailsLoader.DefaultHeroId;

    /// <summary>None for the hero's own look.</summary>
    public string? SkinId { get; private set; }

    public void Initialize(string heroId, string? skinId)
    {
        (_heroId, SkinId) = (heroId, skinId);
        _icon.Sprite = skinId is null ? _catalogue.GetDefaultHeroSkinIcon(heroId) : _catalogue.GetSkinForHero(heroId, skinId)?.Icon;
        Refresh();
    }

    protected override void OnCreated()
    {
        _button.Clicked += OnTap;
        _skins.OnSkinSelected += OnSkinSelected;
    }

    protected override void OnDestroyed() => _skins.OnSkinSelected -= OnSkinSelected;

    void OnSkinSelected(string heroId, string? skinId) => Refresh();

    void OnTap()
    {
        if (!_lockedMark.Active)
            _skins.SelectSkin(_heroId, SkinId);
        Post(new PreviewHeroSkinEvent(_heroId, SkinId));
    }

    void Refresh()
    {
        var owned = _skins.SkinUnlocked(_heroId, SkinId);
        _lockedMark.Active = !owned;
        _selectedMark.Active = owned && _skins.GetSelectedSkinId(_heroId) == SkinId;
    }
}
