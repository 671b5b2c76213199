namespace Zarvel.Game.Network;

/// <summary>Tells the player why he is back in the menu when a server has gone, or would not have him.</summary>
public sealed class ConnectionLostToast : Component
{
    // The menu is still loading when the message comes, and may have a question of its own.
    const float SecondsShown = 6.5f;

    [Inject] UIToastMessage _toast = null!;

    bool _gotThrough;

    NewNetworkManager Manager => field ??= SceneObject.Need<NewNetworkManager>();

    /// <summary>Play in the menu leads back to friends even if their server has gone for good.</summary>
    string WayOn => !_gotThrough && App.Current.Context.Get<GameLauncher>().PlaysWithFriends
        ? ". For your own league, start without --join"
        : "";

    protected override void OnCreated()
    {
        Manager.OnConnected += () => _gotThrough = true;
        Manager.OnDisconnected += OnDisconnected;
    }

    // A finished match has no offline scene: its guests go on to their summary, and do not miss the host.
    void OnDisconnected(int? _)
    {
        if (Manager is { Failure: { } why, OfflineScene: not "" })
            _toast.Show(why + WayOn, SecondsShown);
        _gotThrough = false;
    }
}
