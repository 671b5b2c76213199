namespace Zarvel.Game.Menus;

/// <summary>A bar that follows the scene load that the network has begun.</summary>
public sealed class UINetworkManagerSceneLoadingProgress : Component, IFrameStep
{
    public required Panel _loadingProgressBar;

    [Inject] NewNetworkManager _networkManager = null!;

    public void FrameStep()
    {
        if (_networkManager.Loading is { IsDone: false } load)
            _loadingProgressBar.Fill = load.Progress;
    }

    protected override void OnEnabled() => _loadingProgressBar.Fill = 0;
}
