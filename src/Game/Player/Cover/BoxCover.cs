/*
 * Turns an upright box into four faces with corners along its bottom edge, and finds the point of
 * a face that belongs to a hit. CalculateFace derives a face from the bounds and the object's
 * position, yaw and scale, and RecalculateFacesIfChanged stores all four in Faces. That happens on
 * creation, when the bounds are set later, and on a hit query if a non-static cover has moved.
 * Faces and GetFaceByNormal give what was last stored, without a refresh.
 */
namespace Zarvel.Game.Player;

/// <summary>A cover in the shape of an upright box. It belongs on the same object as its collider.</summary>
public sealed class BoxCover : Component, ICover
{
    public const int FaceCount = 4;
    /// <summary>
    /// The same index addresses Faces, ActiveFaces and ActiveFaceCorners, and its double the left
    /// entry of CornersSnappingOffsets: the back face, 2, has its offsets at 4 and 5.
    /// </summary>
    public const int FrontFace = 0;
    public const int RightFace = 1;
    public const int BackFace = 2;
    public const int LeftFace = 3;
    public const int ForwardLeftCorner = 0;
    public const int ForwardRightCorner = 1;
    public const int BackLeftCorner = 2;
    public const int BackRightCorner = 3;

    Vector3 _lastPosition;
    Vector3 _lastLossyScale;
    Quaternion _lastRotation;
    CoverHighlighter? _coverHighlighter;
    bool _coverHighlighterCached;
    bool _created;

    public Box LocalBounds
    {
        get;
        set
        {
            field = value;
            // Before creation the box is only stored, as OnCreated computes the faces anyway.
            // Afterwards the call is forced, so even a static cover follows new bounds.
            if (_created)
                RecalculateFacesIfChanged(force: true);
        }
    } = new(Vector3.Zero, new Vector3(0.5f));

    /// <summary>Front, right, back, left.</summary>
    public bool[] ActiveFaces { get; init; } = [true, true, true, true];

    public ActiveCorners[] ActiveFaceCorners { get; init; } = [ActiveCorners.All, ActiveCorners.All, ActiveCorners.All, ActiveCorners.All];

    /// <summary>Two for each face: its left corner, then its right one.</summary>
    public Vector3[] CornersSnappingOffsets { get; init; } = new Vector3[2 * FaceCount];

    /// <summary>A static cover keeps the faces that it had when it was created.</summary>
    public bool Static { get; init; }

    public CoverFace[] Faces { get; } = new CoverFace[FaceCount];
    public Vector3 Position => SceneObject.Position;

    /// <summary>The object's yaw alone: covers always count as upright.</summary>
    public Quaternion Rotation => Quaternion.Euler(0, SceneObject.Angles.Y, 0);

    public float Height => 2 * LocalBounds.Half.Y * SceneObject.Scale.Y;

    public Matrix4x4 LocalToWorldMatrix =>
        Matrix4x4.CreateScale(SceneObject.Scale) * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);

    public Matrix4x4 WorldToLocalMatrix => Matrix4x4.Invert(LocalToWorldMatrix, out var inverse) ? inverse : Matrix4x4.Identity;

    protected override void OnCreated()
    {
        _created = true;
        RecalculateFacesIfChanged(force: true);
    }

    /// <summary>Fits the box round the colliders on this object and below it.</summary>
    public void CalculateBoundsByColliders()
    {
        Box fitted;
        // World bounds follow the world's axes and would come out too large round a turned object,
        // so it is measured unrotated.
        using (new CoverUtils.TransformRotationScope(SceneObject, Quaternion.Identity))
        {
            var inWorld = CoverUtils.CalculateBoundsByColliders(SceneObject.GetAll<Collider>(In.Children));
            fitted = CoverUtils.TranslateBounds(inWorld, WorldToLocalMatrix);
        }
        // Set only after the scope has restored the rotation, because the setter computes the
        // faces from the current yaw.
        LocalBounds = fitted;
    }

    public bool FindCoverByHit(Vector3 hitPosition, Vector3 hitNormal, out CoverPointPosition coverPointPosition)
    {
        RecalculateFacesIfChanged(force: false);
        var face = GetFaceByNormal(hitNormal);
        var point = GetClosestPointOnLine(hitPosition, face.LeftCorner.Position, face.RightCorner.Position);
        // The exact middle counts as right: on a face 2 wide, a point 0.9 from the left corner
        // gives Left, one at 1 gives Right.
        var side = Vector3.Distance(point, face.LeftCorner.Position) < face.Width / 2 ? CoverSide.Left : CoverSide.Right;
        coverPointPosition = new CoverPointPosition(point, side, face);
        return true;
    }

    public CoverFace GetFaceByNormal(Vector3 normal)
    {
        var best = 0;
        for (var i = 1; i < FaceCount; i++)
        {
            // Only a strictly better match wins, so a tie goes to the lower index: (0.7, 0, 0.7)
            // on an unturned box picks the front face, not the right one.
            if (Vector3.Dot(Faces[i].Normal, normal) > Vector3.Dot(Faces[best].Normal, normal))
                best = i;
        }

        return Faces[best];
    }

    public CoverHighlighter? GetHighlighter()
    {
        // The flag, not the reference, records that the search was made, so a missing highlighter
        // is not looked for again.
        if (!_coverHighlighterCached)
            (_coverHighlighter, _coverHighlighterCached) = (Get<CoverHighlighter>(In.Parents), true);
        return _coverHighlighter;
    }

    public void RecalculateFacesIfChanged(bool force)
    {
        if (!force && (Static || !HasMoved()))
            return;

        (_lastPosition, _lastLossyScale, _lastRotation) = (Position, SceneObject.Scale, SceneObject.Rotation);
        for (var i = 0; i < FaceCount; i++)
            Faces[i] = CalculateFace(i);
    }

    public CoverFace CalculateFace(int index)
    {
        var toWorld = LocalToWorldMatrix;
        var forward = Vector3.TransformNormal(Vector3.UnitZ, toWorld).Normalized;
        var right = Vector3.TransformNormal(Vector3.UnitX, toWorld).Normalized * (SceneObject.LocalScale.X < 0 ? -1 : 1);

        // A mirrored box has its local right side on the world's left.
        var half = LocalBounds.Half * new Vector3(SceneObject.LocalScale.X < 0 ? -1 : 1, 1, 1);
        // The ends are left and right for somebody who looks at the face. The default box,
        // unscaled and unturned at the origin, has a front face from (0.5, -0.5, 0.5) to (-0.5,
        // -0.5, 0.5), 1 wide.
        return index switch
        {
            FrontFace => Face(forward, -right, Bottom(1, 1), Bottom(-1, 1)),
            RightFace => Face(right, forward, Bottom(1, -1), Bottom(1, 1)),
            BackFace => Face(-forward, right, Bottom(-1, -1), Bottom(1, -1)),
            LeftFace => Face(-right, -forward, Bottom(-1, 1), Bottom(-1, -1)),
            _ => throw new ArgumentOutOfRangeException(nameof(index), "Index should be value from 0 to 3."),
        };

        Vector3 Bottom(float x, float z) => Vector3.Transform(LocalBounds.Centre + half * new Vector3(x, -1, z), toWorld);

        CoverFace Face(Vector3 normal, Vector3 along, Vector3 leftEnd, Vector3 rightEnd) => new(
            new CoverCorner(CoverSide.Left, leftEnd, normal, along, CornersSnappingOffsets[2 * index], ActiveFaceCorners[index].Left),
            new CoverCorner(
                CoverSide.Right, rightEnd, normal, along, CornersSnappingOffsets[2 * index + 1], ActiveFaceCorners[index].Right),
            normal, along, (leftEnd + rightEnd) / 2, Vector3.Distance(leftEnd, rightEnd), Height, ActiveFaces[index], index);
    }

    public static Vector3 GetClosestPointOnLine(Vector3 point, Vector3 lineStart, Vector3 lineEnd)
    {
        var direction = (lineEnd - lineStart).Normalized;
        // The clamp keeps the result between the ends: on the line from (0, 0, 0) to (4, 0, 0),
        // the point (6, 0, 1) projects to 6 and yields (4, 0, 0).
        return lineStart + direction * Math.Clamp(Vector3.Dot(point - lineStart, direction), 0, Vector3.Distance(lineStart, lineEnd));
    }

    /// <summary>
    /// The dot product is the cosine of half the angle, so turns below about 0.16 degrees are
    /// ignored. A tilt also counts as movement, although the faces use only the yaw.
    /// </summary>
    bool HasMoved() =>
        !Position.Same(_lastPosition) ||
        !SceneObject.Scale.Same(_lastLossyScale) ||
        Quaternion.Dot(SceneObject.Rotation, _lastRotation) <= 0.999999f;
}
