/*
 * Bus events store the aim transform, the grenade's settings and the throw info, and switch the
 * container on and off; each camera update then turns the stored values into a line.
 * UpdateTrajectory gets the flight from the thrower settings, lets the raycaster find the time of
 * the first touch, and samples the same flight up to that time. Nothing is drawn until the
 * container is active and both the transform and the grenade are known.
 */
namespace Zarvel.Game.Combat;

/// <summary>Draws the arc of the throw being aimed, up to where the grenade would first touch something.</summary>
public sealed class TrajectoryVisualizer : BusComponent
{
    public required SceneObject _container;
    public required Line _lineRenderer;
    public SceneObject? _lineEnding;
    /// <summary>
    /// Count times step limits how far the arc is followed: 10 casts of 0.2 reach 2 seconds of
    /// flight when nothing is hit.
    /// </summary>
    public int _raycastCount = 10;
    public float _timeStep = 0.2f;
    public int _lineRendererSegments = 10;

    [Inject] PhysicsSO _settings = null!;
    [Inject] ThrowerSettings _throwerSettings = null!;

    GranadeSO? _currentGrenade;
    SceneObject? _aimTransform;
    ThrowInfo _throwInfo;

    public TrajectoryRaycaster Raycaster { get; } = new();

    protected override void OnCreated()
    {
        _container.Active = false;
        base.OnCreated();
        Camera.Updated += UpdateTrajectory;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Camera.Updated -= UpdateTrajectory;
    }

    [Subscribe]
    public void OnSetThrowerContainers(SetThrowerContainersEvent e) => _aimTransform = e.AimTransform;

    [Subscribe]
    public void OnLocalGrenadeActivated(LocalGrenadeActivatedEvent e) => _currentGrenade = e.Settings;

    [Subscribe]
    public void OnUpdateThrowTrajectory(UpdateThrowTrajectoryEvent e) => _throwInfo = e.Info;

    [Subscribe]
    public void OnGrenadeInputEnabled(GrenadeInputEnabledEvent e) => _container.Active = _aimTransform != null;

    [Subscribe]
    public void OnGrenadeInputDisabled(GrenadeInputDisabledEvent e) => _container.Active = false;

    void UpdateTrajectory()
    {
        if (!_container.Active || _aimTransform is null || _currentGrenade is null)
            return;

        var flight = _throwerSettings.GetTrajectory(_aimTransform, _throwInfo);
        Raycaster.Calculate(flight, _timeStep, _raycastCount, _currentGrenade.ColliderRadius, _settings.CollisionDetectionMask);
        _lineRenderer.Points.Clear();
        // Dividing by the count less one puts a point on both ends, so at least two segments are
        // needed: with 10 and a hit at 1.8 s, i = 0 gives 0 s and i = 9 gives 1.8 s.
        for (var i = 0; i < _lineRendererSegments; i++)
            _lineRenderer.Points.Add(flight.Get(Raycaster.HitTime * i / (_lineRendererSegments - 1)));
        _lineEnding?.Position = Raycaster.HitPosition;
    }
}
