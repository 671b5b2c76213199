namespace Zarvel.Desktop;

/// <summary>A matrix as the three rows that the shaders multiply a point by.</summary>
readonly record struct Placement(Vector4 X, Vector4 Y, Vector4 Z)
{
    public Vector3 Position => new(X.W, Y.W, Z.W);

    public Matrix4x4 Matrix => Matrix4x4.Transpose(Matrix4x4.Create(X, Y, Z, Vector4.UnitW));

    public bool IsMirrored => Vector3.Dot(Vector3.Cross(X.AsVector3(), Y.AsVector3()), Z.AsVector3()) < 0;

    public static Placement Of(in Matrix4x4 matrix)
    {
        var columns = Matrix4x4.Transpose(matrix);
        return new(columns.X, columns.Y, columns.Z);
    }

    public static Placement Lerp(in Placement from, in Placement to, float share) =>
        new(Vector4.Lerp(from.X, to.X, share), Vector4.Lerp(from.Y, to.Y, share), Vector4.Lerp(from.Z, to.Z, share));
}
