namespace Zarvel.Game.Progression;

/// <summary>Tells the hero details scene whom to show and where to go back to.</summary>
public sealed class HeroDetailsRequest
{
    public string HeroId { get; set; } = "";

    public string PreviousScene { get; set; } = "";

    public string ShownHeroId => HeroId is "" ? HeroDetailsLoader.DefaultHeroId : HeroId;

    public string SceneToReturnTo => PreviousScene is "" ? ScenePaths.Client : PreviousScene;

    /// <summary>For a scene that the player comes back to: the hero by whom he left it. It is told once.</summary>
    public string? TakeHeroLeftIn(string scene)
    {
        if (PreviousScene != scene)
            return null;

        PreviousScene = "";
        return HeroId;
    }
}
