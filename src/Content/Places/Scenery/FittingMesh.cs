/*
 * Builds the geometry of one fitting, fine or coarse, from pieces chosen and sorted once at
 * construction. Build gives the visible mesh: it fills a fresh builder through AddPieces, then
 * drops triangles that face the ground or lie inside the fitting's own boxes. AddPieces can also
 * run alone on a builder shared by several fittings, as it does for the shadow mesh. For each
 * piece it sets the builder's place and coat, adds the shape, and lets Finish repaint just the new
 * vertices.
 */
namespace Zarvel.Content;

/// <summary>Turns the pieces of one thing into triangles.</summary>
/// <param name="fine">With bevels and small pieces, for a look from close by.</param>
sealed class FittingMesh(Fitting fitting, Palette palette, bool fine)
{
    const float StoreyHeight = 0.8f;
    const float SmallestBevel = 0.025f;
    const float LowestEye = 0.6f;

    /// <summary>Trim before the body that it covers, whose hidden pixels are then never shaded.</summary>
    readonly Piece[] _pieces =
    [
        .. fitting.Pieces.Where(piece => piece.Shape != PieceShape.Spectators && (fine || !IsSmall(piece)))
            .OrderBy(piece => piece.Size.X * piece.Size.Y * piece.Size.Z),
    ];

    /// <summary>The triangles that somebody can see.</summary>
    public Triangles Build()
    {
        var mesh = new MeshBuilder();
        AddPieces(mesh);
        // Tapered boxes are left out because Inside maps a straight box; near a narrow end it
        // would count points outside the piece as buried.
        var solids = _pieces.Where(piece => piece.Shape == PieceShape.Box && piece.Taper == Vector2.One).Select(Inside).ToArray();
        return Triangles.Of(mesh, (a, b, c) => !FacesTheGround(a, b, c) && !IsBuried(solids, a, b, c));
    }

    public void AddPieces(MeshBuilder mesh)
    {
        var place = fitting.Place;
        mesh.Bone = fitting.Kind.Class == KindClass.Cover ? 1 : 0;
        foreach (var piece in _pieces)
        {
            var first = mesh.Vertices.Length;
            mesh.Place = piece.Place * place;
            mesh.Coat = CoatOf(piece);
            AddShape(mesh, piece);
            Finish(mesh.Vertices[first..], piece);
        }
    }

    void AddShape(MeshBuilder mesh, Piece piece)
    {
        var large = piece.Size.Length() > 4;
        switch (piece.Shape)
        {
            case PieceShape.Box:
                mesh.Box(piece.Size, BevelOf(piece), piece.Taper, storeys: StoreysOf(piece));
                break;
            case PieceShape.Ball:
                mesh.Ball(piece.Size, large ? 10 : fine ? 7 : 5);
                break;
            case PieceShape.Lathe:
                mesh.Lathe(piece.Rings, piece.Sides ?? (fine ? 14 : 10));
                break;
            case PieceShape.Digits:
                mesh.Digits(fitting.Zone is { } zone ? $"{zone * 10}" : fitting.Box.Text, piece.Size.Y, piece.Size.Z);
                break;
            case PieceShape.Slabs:
                Slabs.Add(mesh, piece.Size, palette[piece.Role], palette[piece.TopRole!]);
                break;
        }
    }

    float BevelOf(Piece piece)
    {
        // By default a fifth of the thinnest side, at most 0.06. A side of 0.1 gives 0.02, which
        // is dropped; 0.2 gives 0.04, which only a fine mesh keeps. An explicit bevel of 0.15 or
        // more stays in the coarse mesh too.
        var bevel = piece.Bevel ?? MathF.Min(0.06f, Thinnest(piece.Size) * 0.2f);
        return fine && bevel >= SmallestBevel || bevel >= 0.15f ? bevel : 0;
    }

    // Broad faces that stand on the ground show its shade only if they have vertices on the way up.
    int StoreysOf(Piece piece) => fitting.Box.At.Y < 1 && piece.Size.Y is > 1.2f and < 6 && MathF.Max(piece.Size.X, piece.Size.Z) > 0.45f
        ? (int)(piece.Size.Y / StoreyHeight + 0.5f)
        : 1;

    /// <summary>
    /// The order of the cases counts: in a zone, lights and windows take the arena's slots, and
    /// only without one do they reach the box's own light. A team piece at Z = 0 is red.
    /// </summary>
    Coat CoatOf(Piece piece) => (piece.Role, fitting.Zone) switch
    {
        (Palette.Light, { } zone) => new(Vector3.One / 2, Glow: piece.Glow ?? 1, Slot: ArenaPicture.WallLights(zone)),
        (Palette.Window, { } zone) => new(palette["Foot"], Glow: 1, Slot: ArenaPicture.WindowLights(zone)),
        (Palette.Light or Palette.Window, _) => new(palette[fitting.Box.Light ?? "Warm"], Glow: fitting.Box.Light is null ? 0.3f : 0.8f),
        (Palette.Team, _) => new(palette[fitting.Box.At.Z < 0 ? "Blue" : "Red"]),
        (Palette.TeamGlow, _) => new(palette[fitting.Box.At.Z < 0 ? "BlueGlow" : "RedGlow"], Glow: piece.Glow ?? 1),
        (Palette.OfBox, _) => new(palette[fitting.Box.Colour ?? "Wall"]),
        _ => new(palette[piece.Role], Glow: piece.Glow ?? 0),
    };

    void Finish(Span<Vertex> vertices, Piece piece)
    {
        if (piece is { Shape: PieceShape.Box, TopRole: { } role })
            PaintTop(vertices, palette[role] * byte.MaxValue);
        if (piece.Role is "Wall" or "Panel" && fitting is { Kind.Class: KindClass.Wall, Zone: { } zone, Size.Y: < 4 })
            SpillLight(vertices, zone);
    }

    static void PaintTop(Span<Vertex> vertices, Vector3 rgb)
    {
        foreach (ref var vertex in vertices)
        {
            if (vertex.Normal.Unpacked.Y > 0.9f)
                (vertex.Red, vertex.Green, vertex.Blue) = ((byte)rgb.X, (byte)rgb.Y, (byte)rgb.Z);
        }
    }

    /// <summary>A side wall takes a little of the light of the strip along its top.</summary>
    static void SpillLight(Span<Vertex> vertices, int zone)
    {
        foreach (ref var vertex in vertices)
        {
            // Zero up to a height of 1.2 and full from 2.7. At 1.95 nearness is 0.5, so the glow
            // is 0.18 * 0.25 * 255, cut to 11.
            var nearness = Math.Clamp((vertex.Position.Y - 1.2f) / 1.5f, 0, 1);
            vertex.Slot = ArenaPicture.WallLights(zone);
            vertex.Glow = (byte)(0.18f * nearness * nearness * byte.MaxValue);
        }
    }

    /// <summary>Into a space in which the piece's solid core reaches from -1 to 1.</summary>
    Matrix4x4 Inside(Piece piece)
    {
        // Slightly smaller than the piece, so that it does not bury its own faces. The lower limit
        // keeps the scale above zero, without which a very thin piece would have no inverse.
        var core = Vector3.Max(piece.Size / 2 - new Vector3(BevelOf(piece) / 2 + 0.001f), new Vector3(0.0005f));
        Matrix4x4.Invert(Matrix4x4.CreateScale(core) * piece.Place * fitting.Place, out var inside);
        return inside;
    }

    /// <summary>
    /// One solid must hold all three corners; being convex, it then holds the whole triangle. A
    /// triangle that two solids cover only together is kept.
    /// </summary>
    static bool IsBuried(Matrix4x4[] solids, Vector3 a, Vector3 b, Vector3 c)
    {
        foreach (var solid in solids)
        {
            if (Holds(solid, a) && Holds(solid, b) && Holds(solid, c))
                return true;
        }

        return false;

        static bool Holds(in Matrix4x4 solid, Vector3 point) =>
            Vector3.LessThanAll(Vector3.Abs(Vector3.Transform(point, solid)), Vector3.One);
    }

    /// <summary>
    /// Only the first corner's height is tested. The normal may lean about 18 degrees from straight
    /// down; crates keep their undersides.
    /// </summary>
    bool FacesTheGround(Vector3 a, Vector3 b, Vector3 c) =>
        fitting.Kind.Class != KindClass.Crate && a.Y < LowestEye && Vector3.Normalize(Vector3.Cross(c - a, b - a)).Y < -0.95f;

    static bool IsSmall(Piece piece) => piece is { Shape: PieceShape.Box, Glow: null, Role: not (Palette.Light or Palette.Window) }
        && piece.Size.Length() < 0.6f;

    static float Thinnest(Vector3 size) => MathF.Min(size.X, MathF.Min(size.Y, size.Z));
}
