namespace Zarvel.Game.Menus;

/// <summary>Opens the screen that tells what matches bring. Also who has left the training, or has only played with friends, comes to it.</summary>
public sealed class ShowFirstMatchRewardPopupTutorialStep : SetterStep
{
    public const string Path = "UI/Activities/FirstMatchRewardActivity";

    [Inject] ActivityManager _activityManager = null!;

    protected override void Apply() => _activityManager.Create(Path);
}

/// <summary>Asks for the player's name, and waits until that dialogue is closed.</summary>
public sealed class TutorialChangeNameActivityStep : TutorialStep
{
    [Inject] ActivityManager _activityManager = null!;

    protected override void DoStep()
    {
        var dialogue = _activityManager.Create(ChangeNameActivity.Path);
        dialogue.OnFinish += PassStep;
        dialogue.SceneObject.Need<ChangeNameActivity>().ActivateInputField = false;
    }
}

/// <summary>Waits until no screen is open.</summary>
public sealed class TutorialWaitForEmptyActivityStackStep : PollStep
{
    [Inject] ActivityManager _activityManager = null!;

    protected override bool IsMet() => !_activityManager.HasActivity();
}

/// <summary>Waits until a screen is closed.</summary>
public sealed class WaitForActivityEnd : EventStep<ActivityEnd>
{
    public required string ActivityId;

    protected override bool Fits(ActivityEnd e) => e.Activity.ActivityId == ActivityId;
}

/// <summary>Has the menu's start sequence look for a due tutorial once more.</summary>
public sealed class TriggerStartSequenceTutorialsEventStep : SetterStep
{
    protected override void Apply() => Post(new RunStartSequenceTutorialsEvent());
}

/// <summary>Waits until the room behind the menu is there.</summary>
public sealed class WaitForCharacterPreviewLoadFinish : PollStep
{
    [Inject] CharacterPreviewScene _characterPreviewScene = null!;

    protected override bool IsMet() => !_characterPreviewScene.IsLoading;
}

/// <summary>Lets the player spin the view of his fighter, or stops that.</summary>
public sealed class SetTouchRotateEnabledTutorialStep : SetterStep
{
    public required bool _enabled;
    public bool _restoreInitialTransformRotation;

    [Inject] TouchRotate _touchRotate = null!;

    protected override void Apply()
    {
        _touchRotate.Enabled = _enabled;
        if (_restoreInitialTransformRotation)
            _touchRotate.RestoreInitialTransformRotation();
    }
}

/// <summary>Switches the taps on the things of a room: on all, or on the identified one.</summary>
public sealed class SetTapOnCollidersEnabledTutorialStep : SetterStep
{
    public bool _affectAllTapDetectors;
    public string _targetIdentifier = "";
    public required bool _enabled;

    protected override void Apply()
    {
        if (_affectAllTapDetectors)
            Scenes.FindAll<ColliderTapDetect>().ForEach(detector => detector.Enabled = _enabled);
        else
            TutorialObjectIdentifier.First(_targetIdentifier)?.SceneObject.Need<ColliderTapDetect>().Enabled = _enabled;
    }
}

/// <summary>Gives a hero's unlock button in the heroes' room an identifier.</summary>
public sealed class AddIdentifierToHeroUnlockButtonTutorialStep : SetterStep
{
    public required string _heroId;
    public required string _identifier;

    protected override void Apply() => Scenes.FindAll<UIHeroesListRoomHeroDetails>(inactive: false)
        .Find(details => details.HeroId == _heroId)?.UpgradeButton.Add(new TutorialObjectIdentifier(_identifier));
}

/// <summary>Moves the view of the heroes' room to one hero.</summary>
public sealed class FocusHeroTutorialStep : SetterStep
{
    public required string _heroId;

    [Inject] HeroList _heroList = null!;

    protected override void Apply()
    {
        var room = InScene<HeroesListRoomController>();
        room.SetCurrentIndex(_heroList.Heroes.IndexWith(_heroId, hero => hero.Id));
        room.MoveTo(room.CurrentIndex, instant: false);
    }
}

/// <summary>Has the armory show one weapon.</summary>
public sealed class TutorialArmoryWeaponFocusStep : SetterStep
{
    public required WeaponSettingsSO.WeaponType _weaponType;

    protected override void Apply() => Post(new ArmoryWeaponViewRequestEvent(_weaponType));
}

/// <summary>Waits until the armory is in view, or is left; who takes long is shown a finger.</summary>
public sealed class TutorialWaitForArmoryFocusStep : PollStep
{
    public bool _invert;
    public Reference<SceneObject>? _closeFinger;
    public float _showFingerDelay;

    ArmoryManager Armory => field ??= InScene<ArmoryManager>();

    protected override void DoStep()
    {
        this.RunAfter(_showFingerDelay, () => _closeFinger?.From(this).Active = true);
        Poll();
    }

    protected override bool IsMet() => Armory.IsFocused != _invert;

    protected override void DoPassStep() => _closeFinger?.From(this).Active = false;
}

/// <summary>Turns the menu's view to the leagues' totems.</summary>
public sealed class TutorialLeagueViewRequestStep : SetterStep
{
    protected override void Apply() => Post(new LeagueTutorialShowViewRequestEvent());
}

/// <summary>Turns the menu's view back from the totems.</summary>
public sealed class TutorialLeagueHideViewRequestStep : SetterStep
{
    protected override void Apply() => Post(new LeagueTutorialHideViewRequestEvent());
}

/// <summary>Waits until the totems are there.</summary>
public sealed class WaitForLeagueDisplayManagerStep : PollStep
{
    protected override bool IsMet() => Scenes.Find<LeagueDisplayManager>() is not null;
}

/// <summary>Waits until a loot box has been opened and paid out.</summary>
public sealed class WaitForLootBoxConsumedTutorialStep : TutorialStep
{
    [Inject] LootBoxManager _lootBoxManager = null!;

    protected override void DoStep() => _lootBoxManager.OnLootBoxConsumed += OnConsumed;

    protected override void DoPassStep() => DoRelease();

    protected override void DoRelease() => _lootBoxManager.OnLootBoxConsumed -= OnConsumed;

    void OnConsumed(LootBox lootBox, bool rewardedAdWatched)
    {
        if (IsActive)
            PassStep();
    }
}

/// <summary>Waits until a loot box is being opened.</summary>
public sealed class WaitForLootBoxOpenTutorialStep : PollStep
{
    protected override bool IsMet() => Scenes.Live<LootBoxActivity>().Length > 0;
}

/// <summary>Waits until the fame track is open, or until it is not.</summary>
public sealed class WaitForFameTimelineActivityTutorialStep : PollStep
{
    public bool _waitForClose;

    protected override bool IsMet() => Scenes.Live<FameTimelineActivity>().IsEmpty == _waitForClose;
}

/// <summary>Lets the fame track be scrolled, or not, if it is open in the step's first frame.</summary>
public sealed class SetFameTimelineScrollEnabledTutorialStep : PollStep
{
    public required bool _enabled;

    protected override bool IsMet()
    {
        Scenes.Find<FameTimelineActivity>(inactive: false)?.Get<Scroll>(In.Children)?.Enabled = _enabled;
        return true;
    }
}
