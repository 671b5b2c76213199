namespace Zarvel.Engine;

// Where the object is. The world pose is reckoned only when somebody asks for it.
public sealed partial class SceneObject
{
    IPlaceAware[] _placeAware = [];
    Vector3 _localPosition;
    Quaternion _localRotation = Quaternion.Identity;
    Vector3 _localScale = Vector3.One;
    Vector3 _position;
    Quaternion _rotation;
    Vector3 _scale;
    bool _stale = true;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set => SetLocalPose(value, _localRotation);
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set => SetLocalPose(_localPosition, value.Normalized);
    }

    /// <summary>Pitch, yaw and roll against the parent, read in [0, 360).</summary>
    public Vector3 LocalAngles
    {
        get => _localRotation.Angles;
        set => LocalRotation = Quaternion.Euler(value);
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            Moved();
        }
    }

    public Vector3 Position
    {
        get => Fresh()._position;
        set => LocalPosition = _parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Fresh()._rotation;
        set => LocalRotation = _parent is null ? value : _parent.Rotation.Inverted * value;
    }

    /// <summary>Pitch, yaw and roll in the world, read in [0, 360).</summary>
    public Vector3 Angles
    {
        get => Rotation.Angles;
        set => Rotation = Quaternion.Euler(value);
    }

    /// <summary>The scale in the world, taken axis by axis: a turned child of a stretched parent is not sheared.</summary>
    public Vector3 Scale => Fresh()._scale;

    public Pose Pose
    {
        get => new(Position, Rotation);
        set => (Position, Rotation) = value;
    }

    public Vector3 Forward
    {
        get => Rotation * Vector3.UnitZ;
        set => Rotation = Quaternion.LookRotation(value);
    }

    public Vector3 Right => Rotation * Vector3.UnitX;

    public Vector3 Up => Rotation * Vector3.UnitY;

    /// <summary>From this object's space to the world.</summary>
    public Matrix4x4 Matrix => Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(_rotation) with { Translation = _position };

    /// <summary>Sets both at once. The rotation must be of length 1.</summary>
    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        if (_localPosition == position && _localRotation == rotation)
            return;
        _localPosition = position;
        _localRotation = rotation;
        Moved();
    }

    public Vector3 ToWorld(Vector3 point) => Position + _rotation * (point * _scale);

    public Vector3 ToLocal(Vector3 point)
    {
        var scaled = Rotation.Inverted * (point - _position);
        return new(Unscale(scaled.X, _scale.X), Unscale(scaled.Y, _scale.Y), Unscale(scaled.Z, _scale.Z));

        static float Unscale(float value, float scale) => scale == 0 ? 0 : value / scale;
    }

    public Vector3 ToWorldDirection(Vector3 direction) => Rotation * direction;

    public Vector3 ToLocalDirection(Vector3 direction) => Rotation.Inverted * direction;

    public void LookAt(Vector3 point, Vector3? up = null)
    {
        if (!point.Same(Position))
            Rotation = Quaternion.LookRotation(point - Position, up);
    }

    /// <summary>Turns about the object's own axes.</summary>
    public void Rotate(float pitch, float yaw, float roll) => LocalRotation *= Quaternion.Euler(pitch, yaw, roll);

    SceneObject Fresh()
    {
        if (_stale)
            Reckon();
        return this;
    }

    void Reckon()
    {
        _stale = false;
        if (_parent is null)
        {
            (_position, _rotation, _scale) = (_localPosition, _localRotation, _localScale);
            return;
        }

        _position = _parent.ToWorld(_localPosition);
        _rotation = _parent._rotation * _localRotation;
        _scale = _parent._scale * _localScale;
    }

    void Moved()
    {
        // Below a stale object everything is stale, and has been told.
        if (_stale)
            return;
        _stale = true;
        TellPlaceChanged();
        foreach (var child in _children)
            child.Moved();
    }

    void TellPlaceChanged()
    {
        foreach (var aware in _placeAware)
            aware.PlaceChanged();
    }
}
