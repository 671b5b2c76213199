namespace Zarvel.Game.Progression;

/// <summary>The layout of one hero's details.</summary>
public sealed record HeroDetailsTemplateData(string HeroId, Template HeroDetailsTemplate);

/// <summary>The layouts of all heroes' details.</summary>
public sealed record HeroDetailsTemplatesSO(IReadOnlyList<HeroDetailsTemplateData> Templates)
{
    /// <summary>An unknown hero is logged and gets the first layout.</summary>
    public Template GetTemplateForHero(string heroId)
    {
        var row = Templates.FirstOrDefault(row => row.HeroId == heroId);
        if (row is null)
            Log.Exception(new KeyNotFoundException("Hero details template not found for: " + heroId));
        return (row ?? Templates[0]).HeroDetailsTemplate;
    }
}

/// <summary>Fills the details scene with the layout of the hero who was asked for.</summary>
public sealed class HeroDetailsLoader : Component
{
    public const string DefaultHeroId = "montana";

    public required HeroDetailsTemplatesSO _templates;
    public required TutorialStarter _tutorialStarter;
    [Inject] HeroDetailsRequest _request = null!;
    [Inject] Context _instantiator = null!;

    protected override void OnStarted()
    {
        SceneObject.DestroyChildren();
        _instantiator.Create(_templates.GetTemplateForHero(_request.ShownHeroId), SceneObject);
        if (!_tutorialStarter.IsRunning)
            _tutorialStarter.StartNext();
    }
}
