namespace Zarvel.Game.Menus;

/// <summary>Makes the button that it sits on open a link in the browser.</summary>
public sealed class UIOpenUrlButton : Component
{
    public required string Url { get; init; }

    protected override void OnStarted() => SceneObject.Need<Button>().Clicked += Open;

    void Open()
    {
        if (App.Current.Setup.DevelopmentBuild)
            Log.Info($"Open URL: {Url}");
        Device.OpenLink(Url);
    }
}
