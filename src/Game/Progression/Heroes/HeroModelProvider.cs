namespace Zarvel.Game.Progression;

/// <summary>Finds the model template of a hero in a skin.</summary>
public sealed class HeroModelProvider
{
    public const string HeroesPath = "Heroes/";

    /// <summary>A skin without a model falls back to the hero's default look.</summary>
    public Template? Load(string heroId, string? skinId)
    {
        if (skinId is not null)
        {
            if (Resources.Load<Template>($"{HeroesPath}{heroId}_{skinId}") is { } skin)
                return skin;
            Log.Error($"Failed to load hero skin {skinId} for hero with id: {heroId}, attempting to load regular model");
        }

        var model = Resources.Load<Template>(HeroesPath + heroId);
        if (model is null)
            Log.Error("Failed to load hero with id: " + heroId);
        return model;
    }
}
