namespace Zarvel.Game.Network;

/// <summary>A networked component that acts where its object is controlled: on the owning client, and on the server.</summary>
public abstract class ZarvelNetworkBehaviour : NetworkComponent
{
    bool _startControlCalled;

    public bool HasControl => HasAuthority || IsServer;

    protected override void OnStartServer() => InternalOnStartControl();

    protected override void OnStartAuthority() => InternalOnStartControl();

    /// <summary>Runs at most once, also on a host, where both the server and the authority start.</summary>
    protected virtual void OnStartControl() => Log.Info("OnStartControl", this);

    protected virtual void OnEndControl() => Log.Info("OnEndControl", this);

    protected void InternalOnStartControl()
    {
        if (_startControlCalled)
            return;

        _startControlCalled = true;
        OnStartControl();
    }
}
