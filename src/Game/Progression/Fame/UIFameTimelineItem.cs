namespace Zarvel.Game.Progression;

/// <summary>One reward on the fame track: out of reach, waiting to be taken, or taken.</summary>
public sealed class UIFameTimelineItem : Component
{
    const float PulseScale = 1.1f, PulseSeconds = 0.75f;
    const float TakenAlpha = 0.45f;

    public required Label _fameText;
    public required UIRankingLootBox _lootBox;
    public required Widget _lootBoxContainer;
    public required Widget _coinsContainer;
    public required Label _coinsText;
    public required Widget _heroCardContainer;
    public required Widget _skinContainer;
    public required UILootBoxItemSkin _skinItem;
    public required Widget _rewardContainer;
    public required Widget _outline, _checkMark, _whiteCircle, _greenCircle, _questionMark;
    public required Button _unlockButton;

    [Inject] HeroList _heroList = null!;
    [Inject] FameTimelineManager _timeline = null!;
    [Inject] FameTimelineDataSO _timelineData = null!;
    [Inject] HeroSkinsSO _heroSkins = null!;
    int _itemIndex;

    public bool CanBeUnlocked { get; private set; }

    protected override void OnCreated() => _unlockButton.Clicked += UnlockReward;

    /// <param name="data">None for the question mark that closes the track.</param>
    public void Initialize(int itemIndex, FameTimelineItem? data, bool unlocked, bool canBeUnlocked)
    {
        _itemIndex = itemIndex;
        ShowState(unlocked, canBeUnlocked);
        _fameText.Text = StringFormat.FormatWithCommas(data?.FameNeeded ?? _timelineData.EmptyItemFame);

        var shown = data is null ? _questionMark : Display(data.Reward);
        foreach (var display in (Widget[])[_lootBoxContainer, _coinsContainer, _heroCardContainer, _skinContainer, _questionMark])
            display.Active = display == shown;
    }

    void UnlockReward()
    {
        if (!_timeline.TryToUnlockItem(_itemIndex))
            return;

        ShowState(unlocked: true, canBeUnlocked: false);
        _greenCircle.Punch(0.6f, 0.3f);
        Sounds.Cue("FameRewardTaken");
    }

    /// <summary>Fills in the display of the reward's best part; it may pay more than that.</summary>
    Widget? Display(FameTimelineReward reward)
    {
        switch (reward)
        {
            case { LootBox: { } box }:
                _lootBox.SetLootBoxRarity(box.LootBoxData.Rarity);
                return _lootBoxContainer;
            case { Skin.SkinIdentifier: { HeroId.Length: > 0, SkinId.Length: > 0 } skin }:
                _skinItem.Initialize(_heroSkins.GetSkinForHero(skin.HeroId, skin.SkinId)?.Icon);
                return _skinContainer;
            case { Coins: >= 1 }:
                _coinsText.Set(reward.Coins);
                return _coinsContainer;
            case { HeroLoot: { Amount: > 0 } cards }:
                _heroCardContainer.SceneObject.DestroyChildren();
                UILootBoxItemHero.Create(cards, _heroList, _heroCardContainer);
                return _heroCardContainer;
            default:
                return null;
        }
    }

    void ShowState(bool unlocked, bool canBeUnlocked)
    {
        CanBeUnlocked = _outline.Active = _unlockButton.Enabled = canBeUnlocked;
        (_checkMark.Active, _greenCircle.Active, _whiteCircle.Active) = (unlocked, unlocked, !unlocked);

        Tween.Kill(_rewardContainer);
        (_rewardContainer.Scale, _rewardContainer.Alpha) = (Vector2.One, unlocked ? TakenAlpha : 1);
        if (canBeUnlocked)
            _rewardContainer.ScaleTo(PulseScale, PulseSeconds).Loops(-1, LoopType.BackAndForth);
    }
}
