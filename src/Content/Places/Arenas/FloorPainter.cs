namespace Zarvel.Content;

/// <summary>
/// Paints the map of an arena's floor. It holds distances to the paint's edge, so lines stay sharp however near the camera comes.
/// </summary>
sealed class FloorPainter(Arena arena)
{
    const int TexelsPerUnit = 24;
    const int Width = (int)Arena.Width * TexelsPerUnit;
    const int Height = (int)Arena.Length * TexelsPerUnit;

    /// <summary>How far from the paint's edge its distance is still told.</summary>
    const float EdgeRange = 0.25f;

    readonly byte[] _texels = new byte[Width * Height * 4];
    readonly Nooks _nooks = new(arena.Fittings);
    readonly FloorFigure[] _figures = [.. arena.Marks.Select(mark => new FloorFigure(mark))];

    public PaintedFloor Paint()
    {
        Parallel.For(0, Height / TexelsPerUnit, row =>
        {
            for (var column = 0; column < Width / TexelsPerUnit; column++)
                PaintSquare(column * TexelsPerUnit, row * TexelsPerUnit);
        });

        return new(BuildMesh(), Width, Height, _texels)
        {
            Light = arena.Palette["Floor"],
            Dark = arena.Palette["FloorDark"],
            Line = arena.Palette["Line"],
            Accent = arena.Palette["Accent"],
        };
    }

    void PaintSquare(int left, int bottom)
    {
        var middle = PointOf(left + TexelsPerUnit / 2, bottom + TexelsPerUnit / 2);
        var nooks = _nooks.Around(new(middle.X, 0, middle.Y), 1);
        var figures = Array.FindAll(_figures, figure => figure.Distance(middle) < 1 + EdgeRange);
        for (var y = bottom; y < bottom + TexelsPerUnit; y++)
        {
            for (var x = left; x < left + TexelsPerUnit; x++)
                PaintTexel(_texels.AsSpan((y * Width + x) * 4, 4), PointOf(x, y), nooks, figures);
        }
    }

    void PaintTexel(Span<byte> texel, Vector2 point, Nooks nooks, FloorFigure[] figures)
    {
        var (line, accent, lightness) = (EdgeRange, EdgeRange, SlabLightness(point));
        foreach (var figure in figures)
        {
            var distance = figure.Distance(point);
            var covered = Math.Clamp(0.5f - distance * TexelsPerUnit, 0, 1);
            if (figure.Paint == FloorMark.Tone.Line)
                line = MathF.Min(line, distance);
            else if (figure.Paint == FloorMark.Tone.Accent)
                accent = MathF.Min(accent, distance);
            else
                lightness += covered * (figure.Paint == FloorMark.Tone.Light ? 0.3f : -0.3f);
        }

        texel[0] = Byte(nooks.Openness(new(point.X, 0, point.Y), Vector3.UnitY));
        texel[1] = Byte(0.5f - line / (2 * EdgeRange));
        texel[2] = Byte(0.5f - accent / (2 * EdgeRange));
        texel[3] = Byte(lightness);
    }

    float SlabLightness(Vector2 point)
    {
        var slab = (point + new Vector2(Arena.Width, Arena.Length) / 2) / arena.FloorTile;
        var toSeam = Vector2.Abs(slab - Vector2.Round(slab)) * arena.FloorTile;
        var seam = MathF.Min(toSeam.X, toSeam.Y) < 1f / TexelsPerUnit ? 0.22f : 0;
        return 1 - Slabs.Tone((int)slab.X, (int)slab.Y) - seam;
    }

    /// <summary>Strips along the walls take a little of their zone's light, and haze needs vertices along the way.</summary>
    static Mesh BuildMesh()
    {
        ReadOnlySpan<float> across = [-10, -8.6f, -4, 0, 4, 8.6f, 10];
        var mesh = new MeshBuilder();
        for (var zone = 0; zone < Arena.ZoneCount; zone++)
        {
            for (var row = 0; row <= 2; row++)
            {
                for (var column = 0; column < across.Length; column++)
                {
                    mesh.Coat = new(Vector3.One, Glow: MathF.Abs(across[column]) == 10 ? 0.06f : 0, Slot: ArenaPicture.WallLights(zone));
                    var offset = new Vector3(across[column], 0, (row - 1) * Arena.ZoneDepth / 2);
                    var added = mesh.Add(Arena.MiddleOf(zone) + offset, Vector3.UnitY);
                    if (row > 0 && column > 0)
                        mesh.Quad(added, added - 1, added - across.Length - 1, added - across.Length);
                }
            }
        }

        return mesh.Build();
    }

    static Vector2 PointOf(int x, int y) => new Vector2(x + 0.5f - Width / 2f, y + 0.5f - Height / 2f) / TexelsPerUnit;

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * byte.MaxValue + 0.5f);
}
