namespace Zarvel.Content;

/// <summary>Every screen of the stack, by the path that the game opens it with.</summary>
public static class Screens
{
    public const string Folder = "UI/Activities/";

    public static void Register()
    {
        Add("CharacterSelectionActivity", HeroSelectionScreen.Create);
        Add("LookAroundSensitivityActivity", SensitivityDialog.Create);
        Add(nameof(MatchMenuActivity), MatchMenu.Create);
    }

    /// <summary>The name is the rest of the path, and the name of the screen's object.</summary>
    public static void Add(string name, Func<Widget> build) => Resources.Add(new Template(Folder + name, () => build().SceneObject));
}
