using static Zarvel.Game.Combat.WeaponSettingsSO;
using static Zarvel.Game.Progression.ArmoryUserProgressManager;

namespace Zarvel.Game.Progression;

/// <summary>Leads the player through the armory behind the main menu: from group to group, to claims and to an item's details.</summary>
public sealed class ArmoryManager : BusComponent
{
    const int NoGroup = -1;

    /// <summary>Shown when nothing can be claimed.</summary>
    const int UsualGroup = 3;

    public required WeaponDetailsCanvas _weaponDetailsCanvas;
    public required ArmoryModelManager _modelManager;
    public required ArmoryUIManager _uiManager;
    public required TutorialStarter _armoryTutorials;

    /// <summary>They hang on no wall.</summary>
    public required IReadOnlyList<WeaponType> _heroGuns;

    [Inject] ArmoryUserDataManager _armoryData = null!;
    [Inject] ArmoryUserProgressManager _progress = null!;
    [Inject] UserRepresentation _user = null!;
    int _viewIndex = NoGroup;
    bool _detailsShown;

    public bool IsInit { get; private set; }

    /// <summary>Whether the player is in the armory.</summary>
    public bool IsFocused
    {
        get;
        set
        {
            field = value;
            if (!value)
                _viewIndex = NoGroup;
            RefreshCanvas();
            _uiManager.ShowGroup(_viewIndex);
            RefreshDataViews();
        }
    }

    public Armory CurrentArmoryView => _viewIndex < 0 ? Armory.None : _uiManager.ArmoryButtons[_viewIndex].Armory;

    protected override void OnCreated()
    {
        _progress.OnChangedEvent += RefreshDataViews;
        _weaponDetailsCanvas.OnClose += OnDetailsClosed;
        foreach (var (index, button) in _uiManager.ArmoryButtons.Index())
            button.OnClickEvent += _ => Focus(index);
        foreach (var view in _uiManager.Views)
        {
            view.OnPrimaryClickEvent += OnPrimaryClick;
            view.OnSecondaryClickEvent += OnSecondaryClick;
            view.OnSelectDetailsClickEvent += clicked => OpenFrom(clicked, animateUnlock: false, primary: true);
        }

        _uiManager.NextArmoryButton.Clicked += () => Focus(Math.Min(_viewIndex + 1, _uiManager.ArmoryButtons.Count - 1));
        _uiManager.PreviousArmoryButton.Clicked += () => Focus(Math.Max(_viewIndex - 1, 0));
        _uiManager.ExitArmoryButton.Clicked += Exit;
        IsInit = true;
        IsFocused = false;
        base.OnCreated();
    }

    protected override void OnDestroyed()
    {
        _progress.OnChangedEvent -= RefreshDataViews;
        base.OnDestroyed();
    }

    [Subscribe] public void OnArmoryViewRequest(ArmoryViewRequestEvent _) => MoveToTheCheapest();

    [Subscribe] public void OnArmoryWeaponViewRequest(ArmoryWeaponViewRequestEvent e) => MoveToWeapon(e.WeaponType);

    /// <summary>Leads to the item's place on the walls, and a hero's gun, which has none, to the workbench.</summary>
    [Subscribe]
    public void OnArmoryShowWeaponDetails(ArmoryShowWeaponDetailsEvent e)
    {
        MoveToWeaponByWeaponId(e.WeaponIdentifier);
        foreach (var gun in _heroGuns.Where(gun => new WeaponIdentifier(gun) == e.WeaponIdentifier))
        {
            MoveToTheCheapest();
            ShowDetails(gun, animateUnlock: false, primary: true);
        }
    }

    public void MoveToTheCheapest() => Enter(CheapestClaim() is { } item ? GroupOf(item) ?? UsualGroup : UsualGroup);

    public void MoveToWeapon(WeaponType weapon) => MoveTo(new(weapon));

    public void MoveToGrenade(GrenadeType grenade) => MoveTo(new(grenade));

    public void MoveToWeaponByWeaponId(WeaponIdentifier id)
    {
        if (id.WeaponType == WeaponUpgradeWeaponType.Gun)
            MoveToWeapon(id.GetGunIdentifier());
        else if (id.WeaponType == WeaponUpgradeWeaponType.Grenade)
            MoveToGrenade(id.GetGrenadeIdentifier());
    }

    public void ClaimWeaponPrimary(WeaponType weapon) => _armoryData.UnlockWeapon(weapon, true, weaponMode2: false, analytics: true);

    public void ClaimWeaponSecondary(WeaponType weapon) => _armoryData.UnlockWeapon(weapon, true, weaponMode2: true, analytics: true);

    public void ClaimGrenade(GrenadeType grenade) => _armoryData.UnlockGrenade(grenade, analytics: true);

    public void ShowDetails(GrenadeType grenade, bool animateUnlock) =>
        ShowDetails(new WeaponDetailsWeaponIdentifier(grenade), animateUnlock, primary: true);

    public void ShowDetails(WeaponType weapon, bool animateUnlock, bool primary) =>
        ShowDetails(new WeaponDetailsWeaponIdentifier(weapon), animateUnlock, primary);

    public void ShowDetails(WeaponDetailsWeaponIdentifier item, bool animateUnlock, bool primary)
    {
        _detailsShown = true;
        RefreshCanvas();
        _weaponDetailsCanvas.SceneObject.Active = true;
        _weaponDetailsCanvas.Set(item);
        if (animateUnlock)
            _weaponDetailsCanvas.AnimateUnlock(primary);
    }

    /// <summary>One step out, as the back key asks.</summary>
    public void Back()
    {
        if (_detailsShown)
            _weaponDetailsCanvas.Back();
        else
            Exit();
    }

    void OnPrimaryClick(ArmoryUIView view)
    {
        if (view.Item.IsGrenade)
            ClaimGrenade(view.Item.GrenadeType);
        else
            ClaimWeaponPrimary(view.Item.WeaponType);
        OpenFrom(view, animateUnlock: true, primary: true);
    }

    void OnSecondaryClick(ArmoryUIView view)
    {
        ClaimWeaponSecondary(view.Item.WeaponType);
        OpenFrom(view, animateUnlock: true, primary: false);
    }

    void OpenFrom(ArmoryUIView view, bool animateUnlock, bool primary)
    {
        ShowDetails(view.Item, animateUnlock, primary);
        Focus(GroupOf(view.Item) ?? _viewIndex);
    }

    void OnDetailsClosed()
    {
        _detailsShown = false;
        RefreshCanvas();
    }

    void Exit()
    {
        IsFocused = false;
        Post(new ExitArmoryViewEvent());
    }

    /// <summary>Second modes are listed first, so they win a tie.</summary>
    WeaponDetailsWeaponIdentifier? CheapestClaim()
    {
        var all = _progress.Progress.Values;
        var guns = all.OfType<WeaponProgressStatus>();
        var second = from gun in guns where gun.SecondaryAvailableToClaim select (gun.Item, gun.SecondaryPoints);
        var first = from status in all where status.PrimaryAvailableToClaim select (status.Item, status.PrimaryPoints);
        (WeaponDetailsWeaponIdentifier Item, int Points)[] claims = [.. second, .. first];
        return claims.Length > 0 ? claims.MinBy(claim => claim.Points).Item : null;
    }

    void MoveTo(WeaponDetailsWeaponIdentifier item)
    {
        if (GroupOf(item) is { } index)
            Enter(index);
    }

    int? GroupOf(WeaponDetailsWeaponIdentifier item) =>
        _uiManager.ViewOf(item) is { } view ? _uiManager.ArmoryButtons.FindIndex(button => button.Armory == view.Armory) : null;

    void Enter(int groupIndex)
    {
        Focus(groupIndex);
        _armoryTutorials.StartNext();
    }

    void Focus(int groupIndex)
    {
        _viewIndex = groupIndex;
        IsFocused = true;
        if (groupIndex >= 0)
            Post(new ArmoryViewSelectedEvent(CurrentArmoryView));
    }

    void RefreshCanvas() => _uiManager.ArmoryNavigationCanvas.Active = IsFocused && !_detailsShown;

    void RefreshDataViews()
    {
        if (!_user.IsSet)
            return;

        _modelManager.Refresh();
        _uiManager.Refresh(IsFocused);
    }
}
