namespace Zarvel.Game.Menus;

/// <summary>Opens one box: each click or Enter shows the next reward, and an advert adds more. However it ends, it is paid then.</summary>
public sealed class LootBoxActivity : Component, IFrameStep
{
    public const string Path = "UI/Activities/LootBoxActivity";

    const float PopSeconds = 0.5f;
    const float SecondsToSeeTheOffer = 0.8f;

    public required Widget _itemsContainer;
    public required Template<UILootBoxItemCoins> _coinsTemplate;
    public required Template<UILootBoxItemTickets> _ticketsTemplate;
    public required Template<UILootBoxItemSkin> _skinTemplate;
    public required Widget _nextHint;
    public required Widget _adOfferContainer;
    public required Widget _adItemsContainer;
    public required Button _watchAdButton;

    [Inject] Activity _activity = null!;
    [Inject] LootBoxManager _lootBoxManager = null!;
    [Inject] HeroSkinsSO _heroSkins = null!;
    [Inject] HeroList _heroList = null!;
    [Inject] RewardedAdManager _rewardedAdManager = null!;
    readonly Queue<Widget> _prepared = [];
    LootBox? _lootBox;
    Widget? _shown;
    float _takesClicksFrom;
    bool _adWatched;
    bool _showingRewards;

    /// <summary>For the model of the box.</summary>
    public event Action<LootBoxRarity>? OnOpened;

    protected override void OnCreated() => _adOfferContainer.Active = false;

    protected override void OnStarted()
    {
        Controls.FingerClick += OnFingerClick;
        _watchAdButton.Clicked += OnWatchAdButton;
    }

    protected override void OnDestroyed()
    {
        Controls.FingerClick -= OnFingerClick;
        if (_lootBox is not null)
            _lootBoxManager.ConsumeLootBox(_lootBox, _adWatched);
    }

    public void Initialize(LootBox lootBox)
    {
        _itemsContainer.SceneObject.DestroyChildren();
        _lootBox = lootBox;
        OnOpened?.Invoke(lootBox.Rarity);
        ShowRewards(lootBox.Rewards);
    }

    public void FrameStep()
    {
        if (Controls.Pressed("Enter"))
            GoOn();
    }

    void OnFingerClick(Finger finger) => GoOn();

    void GoOn()
    {
        if (_showingRewards && Time.Now >= _takesClicksFrom && _activity.State == ActivityState.Resumed)
            ShowNextReward();
    }

    void OnWatchAdButton() => _rewardedAdManager.ShowAdOrSayNotReady(nameof(LootBoxActivity), OnAdWatched);

    void OnAdWatched()
    {
        _adWatched = true;
        _adOfferContainer.Active = false;
        ShowRewards(_lootBox!.AdRewards);
    }

    void ShowRewards(LootBoxRewardsContainer rewards)
    {
        foreach (var item in CreateItems(rewards, _itemsContainer))
            _prepared.Enqueue(item.SceneObject.Need<Widget>().Hidden());
        _showingRewards = _nextHint.Active = true;
        ShowNextReward();

        // The click that opened the box or ended the advert arrives here, too, and is often a double one. It must not take the reward away.
        _takesClicksFrom = Time.Now + PopSeconds;
    }

    void ShowNextReward()
    {
        _shown?.SceneObject.Destroy();
        if (!_prepared.TryDequeue(out _shown))
        {
            OnAllRewardsShown();
            return;
        }

        (_shown.Active, _shown.Scale) = (true, Vector2.Zero);
        _shown.ScaleTo(1, PopSeconds).With(Ease.OutBounce);
        Sounds.Cue("PrizeShown");
    }

    void OnAllRewardsShown()
    {
        _showingRewards = _nextHint.Active = false;
        if (_adWatched)
        {
            _activity.Back();
            return;
        }

        CreateItems(_lootBox!.AdRewards, _adItemsContainer);

        // It comes up where he has clicked his way through the rewards, and one click more would turn it down.
        (_adOfferContainer.Active, _adOfferContainer.BlocksRays) = (true, false);
        this.RunAfter(SecondsToSeeTheOffer, () => _adOfferContainer.BlocksRays = true);
    }

    List<UILootBoxItem> CreateItems(LootBoxRewardsContainer rewards, Widget container)
    {
        List<UILootBoxItem> items =
            [.. rewards.HeroLoot.Select(cards => UILootBoxItemHero.Create(cards, _heroList, container)).OfType<UILootBoxItem>()];
        foreach (var (heroId, skinId) in rewards.SkinLoot.Select(skin => skin.SkinIdentifier))
            PrepareItem(_skinTemplate).Initialize(_heroSkins.GetSkinForHero(heroId, skinId)?.Icon);
        if (rewards.Coins > 0)
            PrepareItem(_coinsTemplate).Initialize(rewards.Coins);
        if (rewards.TournamentTickets > 0)
            PrepareItem(_ticketsTemplate).Initialize(rewards.TournamentTickets);
        return items;

        T PrepareItem<T>(Template<T> template) where T : UILootBoxItem
        {
            var item = template.Create(container.SceneObject);
            items.Add(item);
            return item;
        }
    }
}
