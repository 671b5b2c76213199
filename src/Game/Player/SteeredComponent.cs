namespace Zarvel.Game.Player;

/// <summary>
/// A part of a fighter that is on every peer but acts only where he is steered: on the owning client for a person,
/// on the server for a bot. There, and only there, it is on the event bus.
/// </summary>
public abstract class SteeredComponent : NetworkComponent
{
    /// <summary>Whether this peer decides what the fighter does.</summary>
    protected bool SteeredHere { get; private set; }

    /// <summary>True in the variants for bots.</summary>
    protected virtual bool SteeredByServer => false;

    protected override void OnStartServer()
    {
        if (SteeredByServer)
            StartSteering();
    }

    protected override void OnStartAuthority()
    {
        if (!SteeredByServer)
            StartSteering();
    }

    protected override void OnStopAuthority()
    {
        if (!SteeredByServer)
            StopSteering();
    }

    protected override void OnDestroyed() => StopSteering();

    protected virtual void OnSteeringStarted()
    {
    }

    protected virtual void OnSteeringStopped()
    {
    }

    /// <summary>Whether an event's object id is this fighter's.</summary>
    protected bool IsOwn(int sceneObjectId) => sceneObjectId == SceneObject.Id;

    void StartSteering()
    {
        SteeredHere = true;
        Register(this);
        OnSteeringStarted();
    }

    void StopSteering()
    {
        if (!SteeredHere)
            return;
        SteeredHere = false;
        UnRegisterIfRegistered(this);
        OnSteeringStopped();
    }
}
