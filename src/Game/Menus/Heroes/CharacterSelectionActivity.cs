namespace Zarvel.Game.Menus;

/// <summary>The screen on which the player picks his hero in a match. He gets the kit at once, and becomes him when he closes the screen.</summary>
public sealed class CharacterSelectionActivity : Component, IActivityBackEvents, IFrameStep
{
    /// <summary>In a fight Space slides, and a fallen player watches the next one by it. Such a tap must not close a shop that he has not seen.</summary>
    const float SecondsToSeeIt = 0.7f;

    /// <summary>Who still taps by then has seen it, and wants to close it.</summary>
    const float LongestQuietSeconds = 2;

    public required UIPlayerTypeGroup _runnerGroup;
    public required UIPlayerTypeGroup _supportGroup;
    public required UIPlayerTypeGroup _defenderGroup;
    public required Button _exitButton;
    [Inject] Activity _activity = null!;
    [Inject] GamePlayHeroController _heroController = null!;
    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;
    Hero? _selectedHero;
    double _openedAt, _takesKeysFrom;
    bool _allowClose = true;

    public event Action? OnClosed;

    /// <summary>The pending choice has been shown, at first or after a tap.</summary>
    public event Action<Hero>? OnHeroShown;

    (UIPlayerTypeGroup Group, HeroType Type)[] Groups =>
        [(_runnerGroup, HeroType.Runner), (_supportGroup, HeroType.Support), (_defenderGroup, HeroType.Defender)];

    public void FrameStep()
    {
        if (_activity.State != ActivityState.Resumed || !(Controls.Pressed("Enter") || Controls.Pressed("Space")))
            return;

        if (Time.RealNow < _takesKeysFrom)
            _takesKeysFrom = Math.Min(Time.RealNow + SecondsToSeeIt, _openedAt + LongestQuietSeconds);
        else
            _exitButton.Click();
    }

    public void OnBack()
    {
        if (!_allowClose)
            return;

        if (_selectedHero is not null && _selectedHero != _heroController.CurrentlySelectedHero)
            _heroController.SelectHero(_selectedHero);
        _activity.Finish();
        OnClosed?.Invoke();
    }

    /// <summary>Closes without choosing and without telling anybody.</summary>
    public void ForceQuit()
    {
        PickIfNew(_heroController.CurrentlySelectedHero);
        _activity.Finish();
    }

    protected override void OnCreated()
    {
        _openedAt = Time.RealNow;
        _takesKeysFrom = _openedAt + SecondsToSeeIt;
        _selectedHero = _heroController.CurrentlySelectedHero;
        foreach (var (group, type) in Groups)
        {
            group.SetData(_heroController.HeroesClasses[type]);
            group.AddSelectListener(card => Run(Select(card)));
        }

        RefreshViews();
        _exitButton.Clicked += OnBack;
    }

    /// <summary>A screen that is covered in the frame of a tap must still close afterwards.</summary>
    protected override void OnDisabled() => _allowClose = true;

    IEnumerator<Wait> Select(UIHeroCard card)
    {
        _allowClose = false;
        yield return Wait.Frame;
        PickIfNew(card.Hero);
        RefreshViews();
        _allowClose = true;
    }

    void PickIfNew(Hero? hero)
    {
        if (hero is null || hero == _selectedHero)
            return;

        _selectedHero = hero;
        _heroController.Pick(hero);
    }

    void RefreshViews()
    {
        foreach (var card in Groups.SelectMany(entry => entry.Group.Items))
        {
            card.SetView(
                card.Hero is null || !_heroUpgradeSystem.IsUnlocked(card.Hero.Id) ? UIHeroCard.CardView.NotAvailable
                : card.Hero == _selectedHero ? UIHeroCard.CardView.Selected
                : UIHeroCard.CardView.Available);
        }

        if (_selectedHero is not null)
            OnHeroShown?.Invoke(_selectedHero);
    }
}
