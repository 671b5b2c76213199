/*
 * Switches to the summary's graphics quality, then has the server alone move the game on to the
 * summary scene. The base class calls Leave after its garbage collection and pause. Leave picks
 * the scene, and ServerChangeScene runs the change, behind a loading screen where there is one.
 */
namespace Zarvel.Game.Network;

/// <summary>The transit scene through which a server takes all its clients to the summary, still connected.</summary>
public sealed class SummaryLoading : TransitScene
{
    [Inject] GameLaunchSettings? _gameLaunchSettings = null;
    [Inject] ScenesSO _scenes = null!;
    [Inject] QualitySettingsSO _qualitySettings = null!;

    // A dedicated server has none.
    [Inject] UILoadingScreen? _loadingScreen = null;

    protected override void Leave()
    {
        MaldrekUtilities.SetQualityLevel(_qualitySettings.ForThisDevice.SummaryQualityLevel);
        // No launch settings, or an empty SummaryScene in them, gives the summary of the default
        // arena.
        if (NetworkManager.IsServer)
            ServerChangeScene(_gameLaunchSettings is { SummaryScene: not "" and var own } ? own : _scenes.Default.Summary);
    }

    public void ServerChangeScene(string scene)
    {
        var network = Scenes.Find<NetworkManager>()!;
        if (_loadingScreen is null)
            network.Run(ChangeScene(network, scene));
        else
            _loadingScreen.ShowLoadHide(ChangeScene(network, scene), instant: true);
    }

    static IEnumerator<Wait> ChangeScene(NetworkManager network, string scene)
    {
        Analytics.Event(AnalyticsEvent.ChangeScene, "Scene", scene);
        network.ChangeScene(scene);
        // No load in progress counts as done, so the loop ends at once.
        while (network.Loading is { IsDone: false })
            yield return Wait.Frame;
        Analytics.Event(AnalyticsEvent.ChangeSceneComplete, "Scene", scene);
    }
}
