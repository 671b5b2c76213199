namespace Zarvel.Content;

/// <summary>The floor of a room: slabs in slightly different tones, with seams between them.</summary>
static class Slabs
{
    const float Side = 2.5f;
    const float Seam = 0.03f;

    public static void Add(MeshBuilder mesh, Vector3 size, Vector3 light, Vector3 dark)
    {
        // The pitch is only seen from afar; the floor of a room needs vertices for its pool of light.
        var cuts = size.X * size.Z > 1000 ? 1 : 4;
        var (columns, rows) = ((int)MathF.Round(size.X / Side), (int)MathF.Round(size.Z / Side));
        var slab = new Vector2(size.X / columns, size.Z / rows);
        for (var column = 0; column < columns; column++)
        {
            for (var row = 0; row < rows; row++)
            {
                var corner = new Vector2(column, row) * slab - new Vector2(size.X, size.Z) / 2;
                mesh.Coat = new(Vector3.Lerp(light, dark, Tone(column, row)));
                AddGrid(mesh, corner + new Vector2(Seam), corner + slab, cuts, cuts);
                mesh.Coat = new(Vector3.Lerp(light, dark, 0.9f));
                AddGrid(mesh, corner, corner + slab with { Y = Seam }, cuts, 1);
                AddGrid(mesh, corner + new Vector2(0, Seam), corner + slab with { X = Seam }, 1, cuts);
            }
        }
    }

    /// <summary>How far a slab is from the light tone towards the dark one.</summary>
    public static float Tone(int column, int row) => 0.42f + 0.1f * ((column * 73 + row * 151 + column * row * 37) & 15) / 15;

    static void AddGrid(MeshBuilder mesh, Vector2 from, Vector2 to, int columns, int rows)
    {
        for (var row = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++)
            {
                var point = Vector2.Lerp(from, to, new Vector2((float)column / columns, (float)row / rows));
                var added = mesh.Add(new(point.X, 0, point.Y), Vector3.UnitY);
                if (row > 0 && column > 0)
                    mesh.Quad(added, added - 1, added - columns - 2, added - columns - 1);
            }
        }
    }
}
