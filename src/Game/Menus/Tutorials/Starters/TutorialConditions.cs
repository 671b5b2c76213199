namespace Zarvel.Game.Menus;

/// <summary>One fact about the player or the screen that a tutorial waits for. Its public fields are its settings in the data.</summary>
public abstract class TutorialCondition : Component
{
    public abstract bool Evaluate();
}

/// <summary>Another tutorial was shown, or was not.</summary>
public sealed class TutorialShownCondition : TutorialCondition
{
    public required string _tutorialId;
    public bool _invert;

    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;

    public override bool Evaluate() => _firstTimeUserExperience.WasTutorialShown(_tutorialId) != _invert;
}

/// <summary>The player has begun so many matches.</summary>
public sealed class CompletedMatchesCondition : TutorialCondition
{
    public required int _completedMatches;

    [Inject] IMatchHistory _matchHistory = null!;

    public override bool Evaluate() => _matchHistory.State.TotalAttempts >= _completedMatches;
}

/// <summary>A hero is still locked, and his cards and coins are there.</summary>
public sealed class HeroCanBeUnlockedCondition : TutorialCondition
{
    public required string _heroId;

    [Inject] HeroUpgradeSystem _heroUpgradeSystem = null!;

    public override bool Evaluate() => !_heroUpgradeSystem.IsUnlocked(_heroId) && _heroUpgradeSystem.CanUpgrade(_heroId);
}

/// <summary>The details that are shown are this hero's.</summary>
public sealed class DetailsForHeroIsOpenCondition : TutorialCondition
{
    public required string _heroId;

    [Inject] HeroDetailsRequest _heroDetailsRequest = null!;

    public override bool Evaluate() => _heroDetailsRequest.ShownHeroId == _heroId;
}

/// <summary>The player holds so many tickets.</summary>
public sealed class TicketRecievedCondition : TutorialCondition
{
    public required int _tickets;

    [Inject] TicketController _ticketController = null!;

    public override bool Evaluate() => _ticketController.Balance >= _tickets;
}

/// <summary>A loot box waits to be opened.</summary>
public sealed class HasLootBoxCondition : TutorialCondition
{
    [Inject] LootBoxManager _lootBoxManager = null!;

    public override bool Evaluate() => _lootBoxManager.LootBoxesAvailable;
}

/// <summary>A mission is done, and its pay not yet taken.</summary>
public sealed class CanClaimAnyMissionCondition : TutorialCondition
{
    [Inject] IMissionManager _missionManager = null!;

    public override bool Evaluate() => _missionManager.ClaimableCount() > 0;
}

/// <summary>A reward of the fame track can be taken.</summary>
public sealed class CanUnlockFameReward : TutorialCondition
{
    public required int _rewardIndex;

    [Inject] FameTimelineManager _fameTimelineManager = null!;

    public override bool Evaluate() => _fameTimelineManager.CanUnlock(_rewardIndex);
}

/// <summary>The fame that the player has not spent buys a perk.</summary>
public sealed class CanClaimAnyPerkCondition : TutorialCondition
{
    [Inject] PerkUnlockManager _perkUnlockManager = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] UserDataService _userDataService = null!;

    public override bool Evaluate() =>
        _perkUnlockManager.GetPerksWeCanAffordCount(_userDataService.FameLeftOf(_userRepresentation)) > 0;
}

/// <summary>A weapon can be claimed in the armory.</summary>
public sealed class CanClaimPrimaryModeCondition : TutorialCondition
{
    public required WeaponSettingsSO.WeaponType _weaponType;

    [Inject] ArmoryUserProgressManager _armoryUserProgressManager = null!;

    public override bool Evaluate() => _armoryUserProgressManager.IsWeaponReadyToClaim(_weaponType.ToString());
}

/// <summary>A weapon's second way to fire can be claimed in the armory.</summary>
public sealed class CanClaimSecondaryModeCondition : TutorialCondition
{
    public required WeaponSettingsSO.WeaponType _weaponType;

    [Inject] ArmoryUserProgressManager _armoryUserProgressManager = null!;

    public override bool Evaluate() => _armoryUserProgressManager.Progress.GetValueOrDefault(_weaponType.ToString())
        is ArmoryUserProgressManager.WeaponProgressStatus { SecondaryAvailableToClaim: true };
}

/// <summary>The shop of this match sells a weapon.</summary>
public sealed class IsWeaponAvailableInStoreCondition : TutorialCondition
{
    public required WeaponSettingsSO.WeaponType _weaponType;

    [Inject] GamePlayItemStateController _gamePlayItemStateController = null!;

    public override bool Evaluate() => _gamePlayItemStateController.IsUnlocked(_weaponType.ToString());
}

/// <summary>A weapon is among those that the local fighter gets for nothing, or is not.</summary>
public sealed class LocalPlayerHasDefaultWeaponCondition : TutorialCondition
{
    public required WeaponSettingsSO.WeaponType _weaponType;
    public bool Invert;

    public override bool Evaluate() =>
        (LocalPlayerTeamController.LocalController?.Get<Inventory>()?.DefaultWeapons.Contains(_weaponType) ?? false) != Invert;
}

/// <summary>The table that is open shows the player at a place.</summary>
public sealed class MyRankOnRankListIsCondition : TutorialCondition
{
    public required int _myRankIs;

    public override bool Evaluate() => Get<LeagueRankListActivity>(In.Parents)?.GetMyRank()?.Ranking.Rank == _myRankIs;
}

/// <summary>The widget that a hint would point at is there, so that the hint is not spent on nothing.</summary>
public sealed class WidgetIsShownCondition : TutorialCondition
{
    public required string _targetIdentifier;

    public override bool Evaluate() => TutorialObjectIdentifier.All(_targetIdentifier).Exists(tag => tag.IsLive);
}
