namespace Zarvel.Game.Menus;

/// <summary>
/// The panel above a hero in the heroes' room: name, level and cards. Every tap on it leads to his details, where levels are paid.
/// </summary>
public sealed class UIHeroesListRoomHeroDetails : Component
{
    public required UICardsCost _cardsCost;
    public required UIHeroUpgradeButton _upgradeButton;
    public required Label _levelText;
    public required Label _nameText;
    public Widget? _lockedMark;
    public required ColliderTapDetect _colliderTapDetect;
    public required Button _cardsButton;
    [Inject("UICamera")] Camera? _uiCamera = null;
    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    [Inject] HeroParametersListSO _heroParametersList = null!;
    [Inject] LevelUpCostsSO _levelUpCosts = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] FadePanel _fadePanel = null!;

    public string HeroId { get; private set; } = "";

    public SceneObject UpgradeButton => _upgradeButton.UnlockButton.SceneObject;

    public void Initialize(string heroId)
    {
        HeroId = heroId;
        _colliderTapDetect._camera = _uiCamera;
        Refresh();
        _upgradeButton.OnClick += OpenDetails;
        _colliderTapDetect.OnTap += OpenDetails;
        _cardsButton.Clicked += OpenDetails;
    }

    protected override void OnDestroyed()
    {
        _upgradeButton.OnClick -= OpenDetails;
        _colliderTapDetect.OnTap -= OpenDetails;
    }

    void Refresh()
    {
        var entry = _heroUpgradeSystem.Get(HeroId);
        var required = _levelUpCosts.GetLevelCost(entry.Level + 1).RequiredCards;
        var canGrow = entry.Level < _heroParametersList.GetParametersForHero(HeroId).Levels;
        _nameText.Text = _heroList.GetById(HeroId)?.Name ?? "";
        _levelText.Set(entry.Level);
        _levelText.Active = entry.IsUnlocked;
        _lockedMark?.Active = !entry.IsUnlocked;
        _cardsButton.Active = _cardsCost.SceneObject.Active = canGrow && entry.Cards < required;
        _cardsCost.Refresh(entry.Cards, required);
        _upgradeButton.SceneObject.Active = canGrow && entry.Cards >= required;
        _upgradeButton.SetUnlockVisible(!entry.IsUnlocked);
    }

    void OpenDetails() => _request.Open(HeroId, ScenePaths.HeroesListRoom, _fadePanel);
}
