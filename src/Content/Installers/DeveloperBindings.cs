namespace Zarvel.Content;

/// <summary>The developer console and its pages, each in the context whose services it works. Other builds have none of it.</summary>
static class DeveloperBindings
{
    public static void InstallConsole(this Context context)
    {
        if (!Device.DevelopmentBuild)
            return;

        context.Bind<DebugConsole>().ToTemplate(ConsoleScreen.Template);
        context.Bind<DebugConsoleOptions>().WithInterfaces().AtStart();
        context.BindPage<DebugConsoleProjectOptions>();
        context.BindPage<DebugConsoleNotificationOptions>();
        context.BindPage<DebugConsoleArmoryOptions>();
        context.BindPage<DebugConsoleLeagueOptions>();
        context.BindPage<DebugConsoleTournamentOptions>();
        context.BindPage<DebugConsoleLootBoxOptions>();
        context.BindPage<DebugConsoleWeaponUpgradeSystemOptions>();
        context.BindPage<DebugConsoleTicketsOptions>();
        context.Bind<GoogleSheetManager>().ToTemplate(SheetRefreshButton.Template);
        context.BindPage<DebugConsoleSheetOptions>();
    }

    public static void InstallMatchPages(this Context context)
    {
        if (!Device.DevelopmentBuild)
            return;

        context.BindPage<DebugConsoleGameOptions>();
        context.BindPage<DebugConsoleShopOptions>();
        context.Bind<UIBotsDifficultyPanel>().ToTemplate(DeveloperHud.Template).AtStart();
    }

    public static void BindPage<T>(this Context context) where T : DebugConsolePage
    {
        if (Device.DevelopmentBuild)
            context.Bind<T>().WithInterfaces().AtStart();
    }
}
