namespace Zarvel.Game.Menus;

/// <summary>Invites a player who has settled in to the community chat, once.</summary>
public sealed class DiscordPopupManager(FirstTimeUserExperience firstTimeUserExperience, SimulationManager simulationManager)
{
    public const string ClosedBetaScreen = "UI/Activities/ClosedBetaActivity";

    public const string DiscordPopupDisplayedSaveKey = "DiscrodPopupDisplayed";

    const int LeagueDaysOfANewcomer = 2;

    public void TryShowDiscordPopup(ActivityManager activityManager)
    {
        if (Preferences.IsMarked(DiscordPopupDisplayedSaveKey)
            || !firstTimeUserExperience.AllTutorialsCompleted()
            || simulationManager.ParticipatedLeagueDays <= LeagueDaysOfANewcomer)
            return;

        activityManager.Create(ClosedBetaScreen);
        Preferences.Mark(DiscordPopupDisplayedSaveKey);
    }
}
