namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>The map screen, on a canvas. It starts hidden, and keeps up with the money, the watched fighter and one finger.</summary>
public sealed class MapView : NetworkComponent
{
    public required SceneObject Content { private get; init; }
    public required Label Monies { private get; init; }

    public Canvas? Canvas { get; private set; }

    /// <summary>Those that were active when it was created.</summary>
    public IReadOnlyList<Canvas> Canvases { get; private set; } = [];

    public Map? Map { get; private set; }
    public CameraController? CameraController { get; private set; }
    public SceneObject? MapCamera { get; private set; }
    public SceneObject? Player { get; private set; }

    /// <summary>The first that went down, until it lifts.</summary>
    public Finger? Finger { get; private set; }

    protected override void OnCreated()
    {
        Canvases = Scenes.FindAll<Canvas>(inactive: false);
        Map = Scenes.Find<Map>();
        CameraController = Scenes.Find<CameraController>();
    }

    protected override void OnEnabled()
    {
        Register(this);
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUp += OnFingerUp;
    }

    protected override void OnStarted()
    {
        Monies.Active = Content.Active = false;
        Canvas = SceneObject.Need<Canvas>();
        MapCamera = Camera.Main?.SceneObject;
    }

    protected override void OnDisabled()
    {
        UnRegisterIfRegistered(this);
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUp -= OnFingerUp;
        // Its lifting would go unheard, and no other finger be followed again.
        Finger = null;
    }

    [Subscribe]
    public void OnMoneyUpdated(MoneyUpdatedEvent e) => Monies.Set(e.CurrentMoney);

    [Subscribe]
    public void OnSetCamerasTarget(SetCamerasTargetEvent e) => Player = e.Target;

    void OnFingerDown(Finger finger) => Finger ??= finger;

    void OnFingerUp(Finger finger)
    {
        if (finger == Finger)
            Finger = null;
    }
}
