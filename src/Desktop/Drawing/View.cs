namespace Zarvel.Desktop;

/// <summary>The camera of one picture. Space stays left-handed all the way; nothing is mirrored.</summary>
readonly struct View
{
    /// <param name="halfView">Half the width and height that is seen one unit ahead.</param>
    /// <param name="size">Of the picture, in pixels.</param>
    public View(Pose pose, Vector2 halfView, Vector2 size, float near, float far)
    {
        (Eye, Rotation, HalfView, Size) = (pose.Position, pose.Rotation, halfView, size);

        // OpenGL wants depth from -1 to 1, which the projections of System.Numerics do not give.
        var lens = new Matrix4x4(
            1 / halfView.X, 0, 0, 0,
            0, 1 / halfView.Y, 0, 0,
            0, 0, (far + near) / (far - near), 1,
            0, 0, -2 * far * near / (far - near), 0);
        Projection = Matrix4x4.CreateTranslation(-Eye) * Matrix4x4.CreateFromQuaternion(Rotation.Inverted) * lens;
    }

    public Vector3 Eye { get; }
    public Quaternion Rotation { get; }
    public Vector2 HalfView { get; }
    public Vector2 Size { get; }

    /// <summary>From the world to the picture.</summary>
    public Matrix4x4 Projection { get; }

    public bool Sees(Box box)
    {
        var columns = Matrix4x4.Transpose(Projection);
        return Reaches(columns.W + columns.X) && Reaches(columns.W - columns.X)
            && Reaches(columns.W + columns.Y) && Reaches(columns.W - columns.Y)
            && Reaches(columns.W + columns.Z);

        bool Reaches(Vector4 plane) => Vector4.Dot(plane, new(box.Centre, 1)) + Vector3.Dot(Vector3.Abs(plane.AsVector3()), box.Half) >= 0;
    }

    /// <summary>The distance from which a box would look as large as it does, through a usual lens.</summary>
    public float SeemingDistance(Box box) => Vector3.Distance(box.ClosestPoint(Eye), Eye) * HalfView.Y * 2;

    /// <summary>Where a point is in the picture, from 0 to 1, and as z its depth.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var clip = Vector4.Transform(point, Projection);
        return new(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, clip.W);
    }
}
