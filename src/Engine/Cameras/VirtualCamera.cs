namespace Zarvel.Engine;

/// <summary>A way of looking at the scene. The one that was enabled last moves the main camera, which blends over to it.</summary>
public sealed class VirtualCamera : Component
{
    const float WallGap = 0.01f;

    float _shakePhase;

    /// <summary>It stands behind this object and looks the way that does. None: it looks from its own object.</summary>
    public SceneObject? Follow { get; set; }

    /// <summary>It turns towards this object, unless it follows that very one over the shoulder; see <see cref="FacesFollowed"/>.</summary>
    public SceneObject? LookAt { get; set; }

    /// <summary>It turns towards <see cref="LookAt"/> even if it follows the same object, as a camera on a fallen body does.</summary>
    public bool FacesFollowed { get; set; }

    /// <summary>In the world, from the objects that it follows and looks at to the point that is meant.</summary>
    public Vector3 TargetOffset { get; set; }

    /// <summary>Vertical, in degrees.</summary>
    public float Fov { get; set; } = 54;

    /// <summary>To the right of and above the followed object.</summary>
    public Vector2 Shoulder { get; set; }

    /// <summary>Behind the followed object.</summary>
    public float Distance { get; set; }

    /// <summary>A last shift along the camera's own axes.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>Degrees by which it looks further down.</summary>
    public float Tilt { get; set; }

    /// <summary>Multiplies <see cref="NoiseDegrees"/>; 0 holds it still.</summary>
    public float Shake { get; set; }

    /// <summary>Multiplies <see cref="NoiseHertz"/>.</summary>
    public float ShakeFrequency { get; set; } = 0.1f;

    public float NoiseDegrees { get; set; } = 0.35f;
    public float NoiseHertz { get; set; } = 120;

    /// <summary>It looks past or through these, and aims from clear of them by <see cref="WallRadius"/>.</summary>
    public LayerMask WallMask { get; set; }

    /// <summary>Beyond these there is nothing to be seen, so it never looks along them from there.</summary>
    public LayerMask EdgeMask { get; set; }

    /// <summary>The walls within the edge.</summary>
    internal LayerMask CoverMask => WallMask & ~EdgeMask;

    public float WallRadius { get; set; } = 0.2f;

    /// <summary>How long the main camera takes to come over to this one; 0 cuts.</summary>
    public float BlendSeconds { get; set; } = 0.25f;

    /// <summary>A camera of lower priority does not take over, even though it is newer.</summary>
    public int Priority { get; init; }

    /// <summary>Holds in place of the scene's own while this camera drives.</summary>
    public Lighting? Lighting { get; set; }

    /// <summary>What it would show now, but for walls and shaking.</summary>
    public CameraState State
    {
        get
        {
            var followed = Follow.Exists() ? Follow : null;
            var (pivot, rotation) = (followed ?? SceneObject).Pose;
            pivot += TargetOffset;
            var position = followed is null ? pivot : pivot + rotation * new Vector3(Shoulder, -Distance);
            if (LookAt.Exists() && (LookAt != followed || FacesFollowed) && !(LookAt!.Position + TargetOffset).Same(position))
                rotation = Quaternion.LookRotation(LookAt.Position + TargetOffset - position);

            position += rotation * Offset;
            return new(position, Tilt == 0 ? rotation : rotation * Quaternion.Euler(Tilt, 0, 0), Fov, pivot);
        }
    }

    protected override void OnEnabled()
    {
        var cameras = App.Current.One<CameraDirector>().VirtualCameras;
        var place = cameras.Count;
        while (place > 0 && cameras[place - 1].Priority > Priority)
            place--;
        cameras.Insert(place, this);
    }

    protected override void OnDisabled() => App.Current.One<CameraDirector>().VirtualCameras.Remove(this);

    /// <summary>What a wall takes off a way, and a little more, or the next cast would start in the wall and not see it.</summary>
    internal float Blocked(Vector3 from, Vector3 way)
    {
        if (way == Vector3.Zero)
            return 0;

        var wall = Physics.Cast(from, way, way.Length(), WallMask, WallRadius, triggers: false);
        return wall.Found ? way.Length() - wall.Distance + WallGap : 0;
    }

    internal CameraState Shaken(CameraState state, float seconds)
    {
        if (Shake == 0)
            return state;

        _shakePhase = (_shakePhase + seconds * NoiseHertz * ShakeFrequency) % 1000;
        var degrees = new Vector3(Wobble(0), Wobble(17.3f), Wobble(41.7f) / 2) * Shake * NoiseDegrees;
        return state with { Rotation = state.Rotation * Quaternion.Euler(degrees) };

        float Wobble(float shift) => 0.7f * float.SinPi(2 * _shakePhase + shift) + 0.3f * float.SinPi(0.74f * _shakePhase + 2 * shift);
    }
}
