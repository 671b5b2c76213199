namespace Zarvel.Game.Menus;

/// <summary>Which tutorials may run at all, each under its id. One that is switched off counts as shown.</summary>
public sealed record TutorialAvaialbility
{
    public bool OnBoardingTutorial { get; init; } = true;
    public bool MainMenuAppearanceTutorial { get; init; } = true;
    public bool CharacterCustomizationTutorial { get; init; } = true;
    public bool MainMenuUITutorial { get; init; } = true;
    public bool ShopTutorial { get; init; } = true;
    public bool ShopMP5Tutorial { get; init; } = true;
    public bool MainMenuSecondaryModeUnlock { get; init; } = true;
    public bool ArmorySecondaryModeUnlock { get; init; } = true;
    public bool MainMenuPlay { get; init; } = true;
    public bool MainMenuMissions { get; init; } = true;
    public bool MainMenuPerks { get; init; } = true;
    public bool FirstRankUp { get; init; } = true;
    public bool SecondRankUp { get; init; } = true;
    public bool FirstLootBox { get; init; } = true;
    public bool FameReward { get; init; } = true;
    public bool OpenHeroesList { get; init; } = true;
    public bool SelectHeroToUnlock { get; init; } = true;
    public bool UnlockHero { get; init; } = true;
    public bool EditAvatarsAndNickname { get; init; } = true;
    public bool TournamentTicketAvailable { get; init; } = true;
    public bool TournamentSelectTutorial { get; init; } = true;
    public bool TournamentPlayTutorial { get; init; } = true;

    /// <summary>False for what is no tutorial's id.</summary>
    public bool IsTutorialAvailable(string tutorialId) => typeof(TutorialAvaialbility).GetProperty(tutorialId)?.GetValue(this) is true;
}
