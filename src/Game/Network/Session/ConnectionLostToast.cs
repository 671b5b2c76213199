namespace Zarvel.Game.Network;

/// <summary>Tells the player why he is back in the menu when a server has gone or never answered.</summary>
public sealed class ConnectionLostToast : Component
{
    [Inject] UIToastMessage _toast = null!;

    NewNetworkManager Manager => field ??= SceneObject.Need<NewNetworkManager>();

    protected override void OnCreated() => Manager.OnDisconnected += OnDisconnected;

    // Whoever leaves a match on purpose clears the offline scene first.
    void OnDisconnected(int? _)
    {
        if (Manager.OfflineScene != "" && App.Current.Running)
            _toast.Show("No connection to the server");
    }
}
