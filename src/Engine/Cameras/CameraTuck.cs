namespace Zarvel.Engine;

/// <summary>Keeps what is followed in the picture when walls push the camera close: it moves in behind and sees wider.</summary>
sealed class CameraTuck
{
    /// <summary>The distances behind the pivot at which tucking begins and is complete.</summary>
    const float Roomy = 2.8f, Cramped = 1.4f;

    /// <summary>The middle of the picture stays on what is this far ahead.</summary>
    const float Focus = 12;

    const float LagSeconds = 0.08f;

    Vector3 _shift;
    float _wider;

    public CameraState Tucked(in CameraState state, VirtualCamera driver)
    {
        var arm = state.Rotation.Inverted * (state.Position - state.Pivot);
        var closeness = Maths.InverseLerp(Roomy, Cramped, -arm.Z);
        var (shift, wider) = driver.Close is { } close
            ? (new Vector3(Math.Clamp(arm.X, -close.Side, close.Side) - arm.X, close.Up - driver.Shoulder.Y, 0), close.Fov - driver.Fov)
            : default;
        var share = Time.RealDelta / (Time.RealDelta + LagSeconds);
        _shift = Vector3.Lerp(_shift, shift * closeness, share);
        _wider = float.Lerp(_wider, wider * closeness, share);
        if (_shift.Length() + MathF.Abs(_wider) < 1e-3f)
            return state;

        _shift = Vector3.MoveTowards(_shift, Vector3.Zero, driver.Blocked(state.Position, state.Rotation * _shift));
        return state with
        {
            Position = state.Position + state.Rotation * _shift,
            Rotation = state.Rotation * Quaternion.LookRotation(Vector3.Forward * Focus - _shift),
            Fov = state.Fov + _wider,
        };
    }
}
