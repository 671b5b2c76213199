namespace Zarvel.Game.Progression;

/// <summary>A stack of blueprint cards, of which each tap hurries the one shown or brings the next.</summary>
public sealed class UILootBox : Component
{
    public required Template<UILootBoxCardView> _cardTemplate;
    public required Widget _cardParent;

    [Inject] BluePrintsBehaviour _timings = null!;
    readonly Stack<UILootBoxCardView> _uiBluePrints = [];
    readonly List<UILootBoxCardView> _uiSceneObjects = [];
    UILootBoxCardView? _currentCard;
    bool _firstViewShown;
    int _taps;

    public event Action? OnLastCardShown;

    public bool CardAvailable => _uiBluePrints.Count > 0;

    /// <summary>The last of the list is shown first.</summary>
    public void CreateCardViews(List<UICardViewData> cardData)
    {
        foreach (var data in cardData)
        {
            var view = _cardTemplate.Create(_cardParent.SceneObject, active: false);
            view.SetData(data);
            _uiBluePrints.Push(view);
            _uiSceneObjects.Add(view);
        }
    }

    public void StartAnimations() => Run(AnimateProgress());

    public void TryToShowCard(bool forceFirstCard)
    {
        Log.Info("TryToShowCard");
        if (!_firstViewShown && !forceFirstCard)
            return;

        Log.Info("TryToShowCard ->1");
        if (_currentCard is { } card && !TryToPutAway(card))
            return;
        if (!_uiBluePrints.TryPop(out _currentCard))
            return;

        _currentCard.SceneObject.Active = true;
        _currentCard.ActivateCard(forceFirstCard ? 0 : _timings.CardStartAnimationDelay, _timings);
    }

    public void ClearViews()
    {
        _uiSceneObjects.ForEach(view => view.SceneObject.Destroy());
        _uiSceneObjects.Clear();
    }

    IEnumerator<Wait> AnimateProgress()
    {
        yield return Wait.Seconds(_timings.FirstCardDelay);
        TryToShowCard(forceFirstCard: true);
        _firstViewShown = true;
        while (CardAvailable || _currentCard is not null)
            yield return Wait.Frame;

        yield return Wait.Seconds(_timings.CloseDelay);
        OnLastCardShown?.Invoke();
    }

    /// <summary>A card that still moves is only hurried.</summary>
    bool TryToPutAway(UILootBoxCardView card)
    {
        Log.Info($"TryToShowCard ->2 {card.AnimationIsRunning}");
        if (card.AnimationIsRunning)
        {
            card.Skip(skipAll: _taps >= _timings.MaxTapsToFinishAllAnimations);
            _taps++;
            return false;
        }

        if (_uiBluePrints.Count % 2 == 1)
            card.BluePrintSlideRight();
        else
            card.BluePrintSlideLeft();
        (_taps, _currentCard) = (0, null);
        return true;
    }
}
