namespace Zarvel.Game.Network;

/// <summary>The transit scene from a match back to the main menu.</summary>
public sealed class ClientLoading : TransitScene
{
    [Inject] QualitySettingsSO _qualitySettings = null!;

    protected override void Leave()
    {
        MaldrekUtilities.SetQualityLevel(_qualitySettings.ForThisDevice.MenuQualityLevel);
        Analytics.Event(AnalyticsEvent.ChangeScene, "Scene", ScenePaths.Client);
        Scenes.Load(ScenePaths.Client).Done += () => Analytics.Event(AnalyticsEvent.ChangeSceneComplete, "Scene", ScenePaths.Client);
    }
}
