/*
 * Changes what concerns the whole program: profile, perks and skins, bots' aim, frame rate,
 * quality, resolution, post-processing, onboarding, stored data and start mode. Buttons of one
 * kind differ only in the value they pass to a shared helper. Much of the state is static or
 * belongs to the running app, so a change reaches beyond this page. The quality and resolution
 * helpers also send a notice for the read-only property that shows the result. Changing the mode
 * and the buttons named for quitting end the program.
 */
using static Zarvel.Game.Network.ApplicationStartMode;

namespace Zarvel.Game.Services;

/// <summary>The console's page for the program as a whole: its picture, the profile and the bots' aim.</summary>
public sealed class DebugConsoleProjectOptions : DebugConsolePage
{
    const string Modes = "Application Mode", FrameRate = "Frame Rate", Level = "Quality", Display = "Screen";
    const string Application = "Application", PostProcess = "Post Process", Profile = "User Data", Bots = "Bots";
    const string Missions = "Missions", Onboarding = "Onboarding";
    const int Unlocked = 9999;

    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;
    [Inject] UserDataService _userDataService = null!;
    [Inject] PerkUnlockManager _perkUnlockManager = null!;
    [Inject] IMissionManager _missionManager = null!;
    [Inject] HeroSkinsSO _heroSkins = null!;
    [Inject] HeroSkinsManager _heroSkinsManager = null!;

    /// <summary>
    /// Earning passes the amount straight on, while the Minus buttons go through Spend, which
    /// limits it to what the user has.
    /// </summary>
    [Category(Profile)] public void AddCoins1() => _userDataService.EarnCoins(1);
    [Category(Profile)] public void AddCoins10() => _userDataService.EarnCoins(10);
    [Category(Profile)] public void AddCoins100() => _userDataService.EarnCoins(100);
    [Category(Profile)] public void MinusCoins1() => Spend(1);
    [Category(Profile)] public void MinusCoins10() => Spend(10);
    [Category(Profile)] public void MinusCoins100() => Spend(100);

    [Category(Profile)]
    public void ClearUnlockedPerks()
    {
        _perkUnlockManager.ClearUnlocked();
        Log.Info("Cleared unlocked perks.");
    }

    [Category(Profile)]
    public void UnlockAllPerks()
    {
        _perkUnlockManager.UnlockAll();
        Log.Info("Unlocked unlocked perks.");
    }

    [Category(Profile)]
    public void ClearFameSpent()
    {
        // Only the record of spent fame is changed here; perks that are already unlocked have
        // their own button.
        _userDataService.Modify(data => data.FameSpent = 0);
        Log.Info("FameSpent set to 0.");
    }

    [Category(Profile)]
    public void UnlockAllSkins()
    {
        foreach (var hero in _heroSkins.HeroesSkinsList)
        {
            // Skins that are already unlocked are passed over, so a second press does not unlock
            // them again. The filter is lazy: each skin is checked just before its turn.
            foreach (var skin in hero.Skins.Where(skin => !_heroSkinsManager.SkinUnlocked(hero.HeroId, skin.Id)))
                _heroSkinsManager.UnlockSkin(hero.HeroId, skin.Id);
        }
    }

    [Category(Missions)] public void ResetMissions() => _missionManager.Reset();

    [Category(Bots), NumberRange(0.1, 20, 0.1)]
    public float ReactionTimeMultiplier
    {
        // The value lives in a static member of the shooting controller, so it is one setting
        // shared by the bots and not one for each.
        get => BotPlayerShootingController.ReactionTimeMultiplier;
        set => BotPlayerShootingController.ReactionTimeMultiplier = value;
    }

    [Category(Bots), NumberRange(0.1, 20, 0.1)]
    public float SpreadMultiplier
    {
        get => BotPlayerShootingController.SpreadMultiplier;
        set => BotPlayerShootingController.SpreadMultiplier = value;
    }

    /// <summary>
    /// One chained assignment gives the same number to the picture limit and to the game's step
    /// rate, so the two stay equal.
    /// </summary>
    [Category(FrameRate)] public void TargetFrameRate30() => App.Current.Rate = Screen.PictureLimit = 30;
    [Category(FrameRate)] public void TargetFrameRate45() => App.Current.Rate = Screen.PictureLimit = 45;
    [Category(FrameRate)] public void TargetFrameRate60() => App.Current.Rate = Screen.PictureLimit = 60;

    /// <summary>Only the pictures: no machine could step the game that often.</summary>
    [Category(FrameRate)] public void TargetFrameRateUnlocked() => Screen.PictureLimit = Unlocked;

    [Category(Level)] public string QualityLevel => Quality.Name;
    [Category(Level)] public void QualityLow() => SetQuality("Low");
    [Category(Level)] public void QualityMedium() => SetQuality("Medium");
    [Category(Level)] public void QualityHigh() => SetQuality("High");

    [Category(Display)] public float DPI => ScreenUtils.GetDPI();
    /// <summary>
    /// The size is the scaled one, worked out from the resolution percentage, and not the screen's
    /// full size.
    /// </summary>
    [Category(Display)] public string Resolution => $"{Pixels} ({Screen.RefreshRate}Hz)";
    [Category(Display)] public void SetDefaultResolution() => SetResolution(100);
    [Category(Display)] public void SetResolutionPercent80() => SetResolution(80);
    [Category(Display)] public void SetResolutionPercent60() => SetResolution(60);
    [Category(Display)] public void SetResolutionPercent50() => SetResolution(50);
    [Category(Display)] public void SetResolutionPercent40() => SetResolution(40);

    [Category(PostProcess)] public void DisablePostProcess() => SetPostProcess(false);
    [Category(PostProcess)] public void EnablePostProcess() => SetPostProcess(true);

    [Category(Onboarding)] public void CompleteOnboarding() => _firstTimeUserExperience.CompleteAll();

    [Category(Onboarding)]
    public void ResetOnBoardingAndQuit()
    {
        // The progress is reset first, because the next call ends the program.
        _firstTimeUserExperience.Reset();
        App.Current.Quit();
    }

    [Category(Modes)] public string CurrentMode => $"{Mode}";
    [Category(Modes)] public void SwitchToOnline() => SwitchTo(StartMode.Online);
    [Category(Modes)] public void SwitchToOffline() => SwitchTo(StartMode.Offline);

    [Category(Application)]
    public void ClearAllData()
    {
        // Save files and preferences are separate stores, so each needs its own call. The flush
        // has to follow DeleteAll, or it would not cover the deletion.
        SavesManager.DeleteSaveFiles();
        Preferences.DeleteAll();
        Preferences.Flush();
        Log.Info("All data removed.");
    }

    [Category(Application)]
    public void ClearAllDataAndQuit()
    {
        // Stored data is removed before the program is told to end.
        ClearAllData();
        App.Current.Quit();
    }

    /// <summary>
    /// Each side is cut to a whole number and then scaled: 1920 by 1080 at 80 percent gives
    /// 1536x864.
    /// </summary>
    static string Pixels => $"{(int)Screen.Width * Quality.ResolutionPercent / 100}x{(int)Screen.Height * Quality.ResolutionPercent / 100}";

    /// <summary>
    /// The amount is capped at the balance, so with 4 coins MinusCoins10 spends 4, and with none it
    /// spends 0.
    /// </summary>
    void Spend(int coins) => _userDataService.SpendCoins(Math.Min(coins, _userDataService.Coins));

    void SetQuality(string level)
    {
        MaldrekUtilities.SetQualityLevel(level);
        // The property has no setter that could announce a change, so the notice is sent here,
        // after the level is set.
        Notify(nameof(QualityLevel));
    }

    void SetResolution(int percent)
    {
        // The percentage must be set first, since both the log line and the Resolution property
        // work out their size from it.
        Quality.ResolutionPercent = percent;
        Log.Info($"Setting resolution to: {Pixels}");
        Notify(nameof(Resolution));
    }

    /// <summary>
    /// Only cameras found at this moment are changed; one that is created later keeps its own
    /// setting.
    /// </summary>
    static void SetPostProcess(bool on) => Scenes.FindAll<Camera>().ForEach(camera => camera.PostProcessed = on);

    static void SwitchTo(StartMode mode)
    {
        // Choosing the mode already in force does nothing, which spares a needless quit.
        if (Mode == mode)
            return;

        // The mode is set before quitting, since the program ends with the next call.
        Mode = mode;
        App.Current.Quit();
    }
}
