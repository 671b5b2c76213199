namespace Zarvel.Content;

/// <summary>The two app-wide panels that cover scene changes.</summary>
public static class Curtains
{
    public static Template<FadePanel> Fade { get; } = new("FadePanel", () => new Canvas("FadePanel", CanvasOrder.Fade)
    {
        new Panel(Colour.Black, At.Fill()) { RayTarget = true }.As(out var black),
        new FadePanel { _canvasGroup = black },
    });

    public static Template<UILoadingScreen> Loading { get; } = new("LoadingScreen", LoadingScreen);

    static Canvas LoadingScreen() => new("LoadingScreen", CanvasOrder.LoadingScreen)
    {
        Backdrop.Ground().As(out var panel).Holding(
            Backdrop.Logo(At.Centre(y: 90), size: 0.7f),
            LoadingTips.Create(At.Bottom(170, 1100)),
            Kit.Bar(Theme.Volt, out var fill, At.Bottom(120, 520, 12)),
            new UINetworkManagerSceneLoadingProgress { _loadingProgressBar = fill }),
        new UILoadingScreen { _canvasGroup = panel },
    };
}
