/*
 * Stops the network, records the onboarding as shown, and only then launches the fake game.
 */
namespace Zarvel.Game.Menus;

/// <summary>Ends the onboarding scene and hands over to the first match with bots.</summary>
public sealed class TutorialFakeGameStarter : Component
{
    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;
    [Inject] NewNetworkManager _networkManager = null!;
    bool _isLoading;

    public void SwitchToFakeGameScene()
    {
        if (_isLoading)
            return;

        // Set before anything else and not cleared here, so that a second call while the first is
        // under way returns at once.
        _isLoading = true;
        _networkManager.OfflineScene = "";
        _networkManager.Stop();
        _firstTimeUserExperience.SetTutorialShown(TutorialIds.OnBoardingTutorial, true);
        _firstTimeUserExperience.SpawnYardModeIntroTutorial();
        _firstTimeUserExperience.LaunchFakeGame();
    }
}
