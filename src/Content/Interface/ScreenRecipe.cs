namespace Zarvel.Content;

/// <summary>The scene whose services a screen asks for.</summary>
public enum Home { Menu, Match }

/// <summary>One row of the table of screens.</summary>
/// <param name="Build">Gets the texts that stand under the path in screen-texts.json.</param>
public sealed record ScreenRecipe(string Path, Home Home, Func<ScreenTexts, Widget> Build)
{
    /// <summary>The path's last word, by which tutorials know the screen.</summary>
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public Template Template => new(Path, () =>
    {
        var screen = Build(ScreenTexts.Of(Path)).SceneObject;
        screen.Add(new ActivityIdentity { _activityId = Name });
        return screen;
    });
}
