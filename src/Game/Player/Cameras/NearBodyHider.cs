namespace Zarvel.Game.Player;

/// <summary>Thins out a fighter who would hide the fight from a camera close by, or his own target, or be seen from inside.</summary>
public sealed class NearBodyHider : NetworkComponent
{
    /// <summary>How far below the eyes the trunk reaches, which a lowered camera meets.</summary>
    const float Trunk = 0.7f;

    /// <summary>By the distance from the camera; short of the nearest at which a camera follows him.</summary>
    static readonly Curve OwnOpacity = new((0.5f, 0), (1.1f, 1));

    /// <summary>By how far his head is off the line along which he aims: beside a wall, the camera has no room at his shoulder.</summary>
    static readonly Curve AimingOpacity = new((0.15f, 0.35f), (0.3f, 1));

    /// <summary>Who passes between the camera and its fighter is only a veil.</summary>
    static readonly Curve OthersOpacity = new((0.9f, 0), (2, 0.3f), (2.3f, 1));

    readonly List<Renderer> _thinned = new(16);
    PlayerStance _stance = null!;

    public required SceneObject Eyes { private get; init; }
    public required SceneObject Model { private get; init; }

    /// <summary>The camera almost touches him.</summary>
    public bool IsTooNear { get; private set; }

    protected override void OnCreated() => _stance = SceneObject.Need<PlayerStance>();

    protected override void OnEnabled() => Camera.Updated += FollowCamera;

    protected override void OnDisabled() => Camera.Updated -= FollowCamera;

    void FollowCamera()
    {
        // Anew in every frame: he may have been given another model or gun while he was thin.
        SetOpacity(1);
        _thinned.Clear();
        if (Camera.Main is not { } camera)
            return;

        var opacity = (HasAuthority ? OwnOpacity : OthersOpacity).Evaluate(DistanceTo(camera.Lens));
        IsTooNear = opacity < 1;
        if (HasAuthority && _stance.Aiming)
            opacity = MathF.Min(opacity, AimingOpacity.Evaluate(DistanceToSight(camera)));
        if (opacity >= 1)
            return;

        Model.GetAll(_thinned, In.Children, inactive: true);
        SetOpacity(opacity);
    }

    float DistanceToSight(Camera camera)
    {
        var way = Eyes.Position - camera.Lens;
        return Vector3.Distance(way, Vector3.Project(way, camera.State.Rotation * Vector3.Forward));
    }

    float DistanceTo(Vector3 point)
    {
        var eyes = Eyes.Position;
        return Vector3.Distance(point, eyes with { Y = Maths.Clamp(point.Y, eyes.Y - Trunk, eyes.Y) });
    }

    void SetOpacity(float opacity)
    {
        foreach (var renderer in _thinned)
            renderer.Opacity = opacity;
    }
}
