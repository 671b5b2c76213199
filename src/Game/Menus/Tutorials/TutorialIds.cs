namespace Zarvel.Game.Menus;

/// <summary>The tutorials, each by the preference key that says whether it was shown.</summary>
public static class TutorialIds
{
    public const string OnBoardingTutorial = "OnBoardingTutorial";
    public const string MainMenuAppearanceTutorial = "MainMenuAppearanceTutorial";
    public const string CharacterCustomizationTutorial = "CharacterCustomizationTutorial";
    public const string MainMenuUITutorial = "MainMenuUITutorial";
    public const string ShopTutorial = "ShopTutorial";
    public const string ShopMP5Tutorial = "ShopMP5Tutorial";
    public const string MainMenuSecondaryModeUnlock = "MainMenuSecondaryModeUnlock";
    public const string ArmorySecondaryModeUnlock = "ArmorySecondaryModeUnlock";
    public const string MainMenuPlay = "MainMenuPlay";
    public const string MainMenuMissions = "MainMenuMissions";
    public const string MainMenuPerks = "MainMenuPerks";
    public const string FirstRankUp = "FirstRankUp";
    public const string SecondRankUp = "SecondRankUp";
    public const string FirstLootBox = "FirstLootBox";
    public const string FameReward = "FameReward";
    public const string OpenHeroesList = "OpenHeroesList";
    public const string SelectHeroToUnlock = "SelectHeroToUnlock";
    public const string UnlockHero = "UnlockHero";
    public const string EditAvatarsAndNickname = "EditAvatarsAndNickname";
    public const string TournamentTicketAvailable = "TournamentTicketAvailable";
    public const string TournamentSelectTutorial = "TournamentSelectTutorial";
    public const string TournamentPlayTutorial = "TournamentPlayTutorial";

    /// <summary>Those that a player must have seen to have seen them all.</summary>
    public static IReadOnlyList<string> AllTutorialIds { get; } =
    [
        OnBoardingTutorial, MainMenuAppearanceTutorial, CharacterCustomizationTutorial, MainMenuUITutorial, ShopTutorial,
        ShopMP5Tutorial, MainMenuSecondaryModeUnlock, ArmorySecondaryModeUnlock, MainMenuPlay, MainMenuMissions,
        MainMenuPerks, FirstRankUp, SecondRankUp, FirstLootBox, FameReward, OpenHeroesList, SelectHeroToUnlock, UnlockHero,
        EditAvatarsAndNickname, TournamentTicketAvailable, TournamentPlayTutorial,
    ];
}
