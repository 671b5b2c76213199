namespace Zarvel.Game.Progression;

/// <summary>The way to the hero details scene, behind the fade.</summary>
public static class HeroDetailsScene
{
    public const string Path = "Scenes/Hero Details";

    public static void Open(this HeroDetailsRequest request, string heroId, string previousScene, FadePanel fadePanel)
    {
        request.HeroId = heroId;
        request.PreviousScene = previousScene;
        fadePanel.FadeInAndFadeOut(ChangeScene(Path), instant: false);
    }

    public static IEnumerator<Wait> ChangeScene(string path)
    {
        Analytics.Event("ChangeScene", "Scene", path);
        yield return Wait.For(Scenes.Load(path));
        Analytics.Event("ChangeSceneComplete", "Scene", path);
        yield return Wait.Seconds(0.2f);
    }
}
