namespace Zarvel.Game.Progression;

/// <summary>The page on which one gun or grenade lies on the workbench, to be read about and upgraded.</summary>
public sealed class WeaponDetailsCanvas : Component
{
    public required Widget _canvasGroup;
    public required Button _previousButton;
    public required Button _nextButton;
    public required Button _closeButton;
    public required Button _upgradeButton;
    public required WeaponDetailsItem[] _weaponDetailsItems;
    public required WeaponDetailsModelManager _weaponDetailsModel;
    public required WeaponDetailsPlaybackPanel _playbackPanel;
    public required UIWeaponDetailsStats _stats;
    public required Widget _experienceContainer;
    public required Widget _experienceBar;
    public required Label _experienceText;
    public required Label _upgradeCostText;
    public required Label _nameText;

    /// <summary>The level with all that it changes; hidden for what has none.</summary>
    public required Widget _levelCard;

    /// <summary>Tells how levels come; hidden with them.</summary>
    public required Widget _levelHint;
    public required Label _levelText;
    [Inject] WeaponUnlockManager _unlocks = null!;
    [Inject] WeaponLevelDataService _levels = null!;
    [Inject] WeaponUpgradeSystem _upgrades = null!;
    [Inject] WeaponLevelSettings _levelSettings = null!;
    [Inject] WeaponsListSO _weapons = null!;
    [Inject] GrenadeListSO _grenades = null!;
    WeaponDetailsItem? _selected;
    int _selectedIndex = -1;
    bool _animating;

    public event Action? OnClose;

    protected override void OnEnabled() => Post(new WeaponDetailsEvent(null));

    protected override void OnDisabled() => Post(new ExitWeaponDetailsEvent());

    protected override void OnStarted()
    {
        _previousButton.Clicked += () => Select(Math.Max(_selectedIndex - 1, 0));
        _nextButton.Clicked += () => Select(Math.Min(_selectedIndex + 1, _weaponDetailsItems.Length - 1));
        _closeButton.Clicked += Close;
        _upgradeButton.Clicked += Upgrade;
        _upgradeButton.TakesDoubleClicks = false;
        if (_selectedIndex < 0)
            Select(0);
    }

    public void Set(WeaponDetailsWeaponIdentifier identifier) => Select(identifier);

    /// <summary>The first item stands in for one that the page lacks.</summary>
    public void Select(WeaponDetailsWeaponIdentifier identifier) =>
        Select(Math.Max(Array.FindIndex(_weaponDetailsItems, item => item.Identifier == identifier), 0));

    public void Select(int index)
    {
        if (_animating)
            return;

        _selected?.Hide();
        (_selectedIndex, _selected) = (index, _weaponDetailsItems[index]);
        _selected.Show();

        var item = _selected.Identifier;
        _weaponDetailsModel.Show(item, IsUnlocked(item));
        (_previousButton.Active, _nextButton.Active) = (HasPrevious(index), HasNext(index));
        RefreshExpProgress(item);
        RefreshWeaponStats(item);
        RefreshWeaponName(item);
    }

    public bool HasPrevious(int index) => index > 0;

    public bool HasNext(int index) => index < _weaponDetailsItems.Length - 1;

    public bool IsUnlocked(WeaponDetailsWeaponIdentifier identifier) => _unlocks.IsUnlocked(identifier);

    public void AnimateUnlock(bool primary)
    {
        if (_animating)
            return;

        if (_selected is null)
            Log.Error("Trying to animate but not called Set first.", this);
        else if (_weaponDetailsModel.ShownWeapon is { } model)
            Run(Unlocking(_selected, model, primary));
    }

    /// <summary>One step out, as the back key asks.</summary>
    public void Back()
    {
        if (_playbackPanel.SceneObject.Active)
            _playbackPanel.Hide();
        else if (!_animating)
            Close();
    }

    void Close()
    {
        SceneObject.Active = false;
        OnClose?.Invoke();
    }

    void Upgrade()
    {
        var item = _selected!.Identifier;
        _upgrades.TryToUpgradeWeapon(item.LevelId);
        RefreshExpProgress(item);
        RefreshWeaponStats(item);
        Sounds.Cue("LevelUp");
        Tween.Kill(_levelText, complete: true);
        _levelText.Punch(0.3f, 0.3f);
    }

    void RefreshExpProgress(WeaponDetailsWeaponIdentifier item)
    {
        var entry = _levels.Get(item.LevelId);
        var cost = item.HasLevelsIn(_grenades) ? _levelSettings.CostOfLeaving(entry.Level) : null;
        _experienceContainer.Active = cost is not null;
        _upgradeButton.Active = cost is not null && _levels.DoesLevelExists(item.LevelId);
        if (cost is null)
            return;

        _experienceBar.Scale = new(ArmoryProgress.Share(entry.CurrentExp, cost.Exp), 1);
        _experienceText.Set($"{entry.CurrentExp}/{cost.Exp}");
        _upgradeCostText.Set(cost.Coins);
        _upgradeButton.Interactable = _upgrades.IsReadyToUpgrade(entry);
    }

    void RefreshWeaponStats(WeaponDetailsWeaponIdentifier item)
    {
        var level = _levels.LevelOf(item.LevelId);
        _levelText.Set($"Lv. <size=100><color=white>{level + 1}</color></size>");
        _levelCard.Active = _levelHint.Active = item.HasLevelsIn(_grenades);
        if (!item.IsGrenade && _weapons.GetWeaponSO(item.WeaponType) is { } gun)
            _stats.Show(gun, level, canRise: _levelSettings.DoesLevelExist(level + 1));
        else if (_grenades.GetGrenadeSettings(item.GrenadeType) is { HasLevels: true } grenade)
            _stats.Show(grenade, level);
    }

    void RefreshWeaponName(WeaponDetailsWeaponIdentifier item) => _nameText.Text = item.NameIn(_weapons, _grenades);

    /// <summary>The model rattles in the look that it had before the claim, ducks, and comes back as the player's.</summary>
    IEnumerator<Wait> Unlocking(WeaponDetailsItem item, ArmoryModelView model, bool primary)
    {
        (_animating, _canvasGroup.Interactable) = (true, false);
        model.SetView(unlocked: !primary);
        var scale = model.SceneObject.LocalScale;
        yield return Wait.Seconds(0.2f);
        yield return Wait.For(model.SceneObject.Rattle(degrees: 5, seconds: 1, swings: 5));
        yield return Wait.For(model.SceneObject.ScaleTo(scale * 0.8f, 0.15f).With(Ease.InSine));

        model.SetView(unlocked: true);
        Sounds.Cue("Unlock");
        yield return Wait.For(model.SceneObject.ScaleTo(scale, 0.15f).With(Ease.OutSine));
        if (item.AutoShowPlaybackOnUnlock)
        {
            yield return Wait.Seconds(1);
            item.ShowPlayback(primary, delayCloseButtons: false);
        }

        (_animating, _canvasGroup.Interactable) = (false, true);
    }
}
