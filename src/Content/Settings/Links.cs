namespace Zarvel.Content;

/// <summary>The game's addresses on the web. One that is left empty in menus.json is offered nowhere.</summary>
public static class Links
{
    public static string CommunityChat => Values.Named<string>(nameof(CommunityChat), nameof(Links));

    public static Button ButtonTo(string url, string text) =>
        Kit.Quiet(text, Icons.Signal).Holding(new UIOpenUrlButton { Url = url }).With(button => button.Active = url.Length > 0);
}
