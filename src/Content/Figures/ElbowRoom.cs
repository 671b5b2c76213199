namespace Zarvel.Content;

/// <summary>Draws in the arms of a fighter who aims or winds up with a wall before his nose, so that they do not reach into it.</summary>
sealed class ElbowRoom(SceneObject body)
{
    /// <summary>The room before the neck that outstretched arms need, and that in which they are drawn in altogether.</summary>
    const float Ample = 0.7f, Tight = 0.45f;

    /// <summary>The gun lies this far to the right of the neck.</summary>
    const float GunSide = 0.08f;

    const float DrawnInHand = 0.1f;
    const float LagSeconds = 0.04f;

    static readonly LayerMask Solids = LayerMask.Of(GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);

    float _cramped;

    /// <summary>In the body's frame, as of the last pose.</summary>
    public Vector3 Neck { private get; set; }

    /// <param name="upright">The pose whose way of holding the gun needs no room.</param>
    /// <param name="aim">How far the gun is stretched out.</param>
    public void Apply(ref BodyPose pose, in BodyPose upright, float aim, bool woundUp, float seconds)
    {
        var cramped = aim > 0 || woundUp ? Feel() : 0;
        _cramped = MathF.Abs(cramped - _cramped) < 1e-3f ? cramped : float.Lerp(_cramped, cramped, seconds / (seconds + LagSeconds));
        pose.FreeHand.Z = float.Lerp(pose.FreeHand.Z, MathF.Min(pose.FreeHand.Z, DrawnInHand), _cramped);
        if (woundUp)
            return;

        pose.Grip = Vector3.Lerp(pose.Grip, upright.Grip, _cramped * aim);
        pose.GripTurn = Vector3.Lerp(pose.GripTurn, upright.GripTurn, _cramped * aim);
    }

    float Feel()
    {
        var from = body.Position + body.Rotation * (Neck + Vector3.Right * GunSide);
        var wall = Physics.Cast(from, body.Forward, Ample, Solids, triggers: false);
        return wall.Found ? Maths.InverseLerp(Ample, Tight, wall.Distance) : 0;
    }
}
