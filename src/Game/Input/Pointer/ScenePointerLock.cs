namespace Zarvel.Game.Input;

/// <summary>Locks the mouse pointer for a whole match that is played with keyboard and mouse.</summary>
public sealed class ScenePointerLock : BusService
{
    public const string RequestId = "ScenePointerLock";

    public override void Initialize()
    {
        base.Initialize();
        Relock();
    }

    public override void Dispose()
    {
        base.Dispose();
        PointerManager.Clear(RequestId);
    }

    [Subscribe]
    public void OnNavigationTypeChanged(NavigationTypeChangedEvent e) => Relock();

    static void Relock()
    {
        if (NavigationManager.IsPhysical)
            PointerManager.Lock(RequestId);
        else
            PointerManager.Clear(RequestId);
    }
}
