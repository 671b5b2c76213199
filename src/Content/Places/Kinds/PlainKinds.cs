namespace Zarvel.Content;

/// <summary>The kinds of the rooms that take their form from the box's own fields, or from a formula.</summary>
static class PlainKinds
{
    const float RowDepth = 1.1f;

    public static IEnumerable<Kind> All =>
    [
        Make("Block", shades: true, Block),
        Make("Round", shades: true, Round),
        Make("Floor", shades: false, Floor),
        Make("Number", shades: false, Number),
        Make("Arrow", shades: false, Arrow),
        Make("Seats", shades: false, (_, size) => Seats(size, taken: 0.86f)),
        Make("EmptySeats", shades: false, (_, size) => Seats(size, taken: 0)),
        Make("City", shades: false, City),
        Make("Clouds", shades: false, (_, _) => Clouds()),
    ];

    static Kind Make(string name, bool shades, Func<PlacedBox, Vector3, IEnumerable<Piece>> lay) =>
        new(name, KindClass.Scenery, Vector3.One, shades, lay);

    static string Role(PlacedBox box, string otherwise) => box.Light is null ? box.Colour ?? otherwise : Palette.Light;

    static IEnumerable<Piece> Block(PlacedBox box, Vector3 size) =>
        [Piece.Box(Role(box, "Wall"), new(0, size.Y / 2, 0), size) with { Bevel = box.Bevel, Taper = box.Taper, TopRole = box.Top }];

    static IEnumerable<Piece> Round(PlacedBox box, Vector3 size) =>
    [
        new(PieceShape.Lathe, Role(box, "Wall"), Matrix4x4.Identity, size)
        {
            Rings = [.. box.Rings.Chunk(2).Select(ring => new Vector2(ring[0], ring[^1]))],
            Sides = box.Sides,
        },
    ];

    static IEnumerable<Piece> Floor(PlacedBox box, Vector3 size) =>
        [new(PieceShape.Slabs, box.Colour ?? "Floor", Matrix4x4.Identity, size) { TopRole = box.Top ?? "FloorDark" }];

    // Rooms are looked at along +z, so their numbers face the other way than those on covers.
    static IEnumerable<Piece> Number(PlacedBox box, Vector3 size) =>
        [new(PieceShape.Digits, Role(box, "Line"), Piece.Turn(new(0, 180, 0)), size)];

    static IEnumerable<Piece> Arrow(PlacedBox box, Vector3 size)
    {
        const float Sweep = 36;
        var (width, thickness, distance) = (size.X, size.Y, size.Z);
        var arm = new Vector3(width / 2 / MathF.Cos(float.DegreesToRadians(Sweep)) + width * 0.08f, thickness, width * 0.11f);
        return
            from chevron in new[] { 0, 1 }
            from side in new[] { -1, 1 }
            let middle = new Vector3(side * width / 4, thickness / 2, chevron * distance)
            let place = Piece.Turn(new(0, side * Sweep, 0)) * Matrix4x4.CreateTranslation(middle)
            select new Piece(PieceShape.Box, Role(box, "Accent"), place, arm)
            {
                Bevel = 0,
            };
    }

    static IEnumerable<Piece> Seats(Vector3 size, float taken)
    {
        var rows = (int)MathF.Round(size.Z / RowDepth);
        for (var row = 0; row < rows; row++)
        {
            var height = 2.4f + (size.Y - 0.4f) * row / rows;
            var z = (row + 0.5f) * RowDepth - size.Z / 2;
            var role = row % 2 == 0 ? "5D6790" : "Post";
            yield return Piece.Box(role, new(0, height / 2, z), new(size.X, height, RowDepth)) with { Bevel = 0 };

            var bench = Piece.Turn(new(0, 90, 0)) * Matrix4x4.CreateTranslation(0, height, z);
            yield return new Piece(PieceShape.Spectators, "Post", bench, new(0, taken, size.X));
        }
    }

    static IEnumerable<Piece> City(PlacedBox box, Vector3 unused)
    {
        const int Towers = 44;
        var chance = new Random(7);
        for (var tower = 0; tower < Towers; tower++)
        {
            var foot = Vector3.Transform(new(0, 0, 150 + chance.Next(70)), Piece.Turn(new(0, 360f * tower / Towers + chance.Next(5), 0)));
            var size = new Vector3(11 + chance.Next(10), 14 + chance.Next(24), 14);
            var role = tower % 2 == 0 ? "7B8CC8" : "93A4D8";
            yield return Piece.Box(role, foot with { Y = size.Y / 2 }, size) with { Bevel = 0 };
            if (tower % 3 != 0)
                continue;

            yield return Piece.Box(role, foot with { Y = size.Y * 1.1f }, size * new Vector3(0.55f, 0.22f, 0.55f)) with { Bevel = 0 };
            if (box.Light is not null)
                yield return Piece.Box(Palette.Light, foot with { Y = size.Y * 1.22f }, Vector3.One) with { Bevel = 0 };
        }
    }

    static IEnumerable<Piece> Clouds()
    {
        const int Count = 9;
        var chance = new Random(3);
        return
            from cloud in Enumerable.Range(0, Count)
            let place = Matrix4x4.CreateTranslation(0, 55 + chance.Next(35), 220) * Piece.Turn(new(0, 360f * cloud / Count + 15, 0))
            from puff in new[] { -2, -1, 0, 1, 2 }
            let size = new Vector3(24, 11, 14) * (1 - 0.26f * Math.Abs(puff))
            let offset = Matrix4x4.CreateTranslation(puff * 9, size.Y / 3, 0)
            select new Piece(PieceShape.Ball, "FFFFFF", offset * place, size) { Glow = 0.14f };
    }
}
