namespace Zarvel.Game.Menus;

/// <summary>The name by which tutorials find a widget, whichever screen has made it.</summary>
public sealed class TutorialObjectIdentifier(string identifier = "") : Component
{
    public string Identifier { get; private set; } = identifier;

    public Button? Button => Get<Button>();

    public Widget RectTransform => SceneObject.Need<Widget>();

    /// <summary>All that carry it in the loaded scenes, shown or not.</summary>
    public static List<TutorialObjectIdentifier> All(string identifier) =>
        Scenes.FindAll<TutorialObjectIdentifier>().FindAll(tag => tag.Identifier == identifier);

    /// <summary>The first that carries it. That none does is logged as an error.</summary>
    public static TutorialObjectIdentifier? First(string identifier)
    {
        var first = All(identifier).FirstOrDefault();
        if (first is null)
            LogMissing(identifier);
        return first;
    }

    public static void LogMissing(string identifier) => Log.Error($"Button with id: {identifier} was not found.");

    public void SetIdentifier(string identifier) => Identifier = identifier;
}

/// <summary>The word with which a screen offers a widget to the tutorials.</summary>
public static class TutorialAuthoring
{
    public static T Identified<T>(this T widget, string identifier) where T : Widget
    {
        widget.SceneObject.Add(new TutorialObjectIdentifier(identifier));
        return widget;
    }
}
