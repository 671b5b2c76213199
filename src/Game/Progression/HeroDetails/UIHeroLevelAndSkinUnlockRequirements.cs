namespace Zarvel.Game.Progression;

/// <summary>Shows the hero's level, and how to get a locked skin while it is tried on.</summary>
public sealed class UIHeroLevelAndSkinUnlockRequirements : BusComponent
{
    public required Label _levelText;
    public required Label _requirementsText;
    public required Widget _requirementsContainer;
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] HeroUpgradeSystem _upgrades = null!;
    [Inject] HeroSkinsManager _skins = null!;
    [Inject] HeroSkinsSO _catalogue = null!;

    string HeroId => _request.ShownHeroId;

    protected override void OnStarted()
    {
        ShowRequirements(skin: null);
        _levelText.Set(_upgrades.GetLevelFor(HeroId));
        _upgrades.OnHeroLevelUp += OnHeroLevelUp;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _upgrades.OnHeroLevelUp -= OnHeroLevelUp;
    }

    [Subscribe]
    public void OnPreviewHeroSkin(PreviewHeroSkinEvent e) =>
        ShowRequirements(_skins.SkinUnlocked(HeroId, e.SkinId) ? null : _catalogue.GetSkinForHero(HeroId, e.SkinId!));

    void OnHeroLevelUp(string heroId, int before, int after)
    {
        _levelText.Set(_upgrades.GetLevelFor(HeroId));
        Tween.Kill(_levelText, complete: true);
        _levelText.Punch(0.4f, 0.35f);
    }

    void ShowRequirements(HeroSkin? skin)
    {
        _requirementsText.Text = skin?.UnlockRequirements ?? "";
        _requirementsContainer.Active = skin is not null;
    }
}
