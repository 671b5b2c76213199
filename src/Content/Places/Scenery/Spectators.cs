/*
 * Adds a crowd to a mesh: each Spectators piece of a fitting is a row, split into seats that are
 * filled at random, and each person is a body and a head made by AddLump. One Random serves all
 * the people of a fitting, so a change in the number or order of draws alters everyone after it.
 */
namespace Zarvel.Content;

/// <summary>Fills the rows of a stand with people of two small boxes each.</summary>
static class Spectators
{
    const float SeatWidth = 0.62f;

    // In full colours the crowd would hide the enemies.
    const float Muting = 0.38f;

    static readonly Vector3 Haze = Rgb("7C84A8");
    static readonly Vector3 Blue = Rgb("2F7DFF");
    static readonly Vector3 Red = Rgb("FF4A3D");
    static readonly Vector3[] Shirts = [Rgb("F4EBD8"), Rgb("FFB020"), Rgb("2B3046"), Rgb("3F9A55"), Rgb("DCE3F2")];
    static readonly Vector3[] Skins = [Rgb("F0C09A"), Rgb("D9A27C"), Rgb("A8683F"), Rgb("6E4430")];

    public static void Add(MeshBuilder mesh, Fitting fitting)
    {
        var at = fitting.Box.At;
        // Seeded from the place, so a stand gets the same people at every build.
        var chance = new Random((int)(at.X * 31 + at.Z * 977));
        foreach (var row in fitting.Pieces.Where(piece => piece.Shape == PieceShape.Spectators))
        {
            var place = row.Place * fitting.Place;
            var seats = (int)(row.Size.Z / SeatWidth);
            for (var seat = 0; seat < seats; seat++)
            {
                // Seats are centred on the row: three of them lie at -0.62, 0 and 0.62.
                var spot = new Vector3(chance.NextSingle() * 0.3f - 0.15f, 0, (seat - (seats - 1) / 2f) * SeatWidth);
                // The row's Size.Y is the share of seats taken, not a height: 0.8 fills about four
                // in five.
                if (chance.NextSingle() < row.Size.Y)
                    AddPerson(mesh, Vector3.Transform(spot, place), chance);
            }
        }
    }

    static void AddPerson(MeshBuilder mesh, Vector3 feet, Random chance)
    {
        var height = 0.6f + 0.25f * chance.NextSingle();
        // Even odds at Z = 0; a quarter of the arena's length towards positive Z, three in four
        // are for red.
        var fanOfRed = chance.NextSingle() < 0.5f + feet.Z / Arena.Length;
        var shirt = chance.NextSingle() < 0.6f ? fanOfRed ? Red : Blue : Shirts[chance.Next(Shirts.Length)];
        mesh.Bone = chance.Next(byte.MaxValue);
        AddLump(mesh, feet, 0.23f, height, shirt);
        AddLump(mesh, feet + Vector3.UnitY * height, 0.145f, 0.3f, Skins[chance.Next(Skins.Length)]);
    }

    /// <summary>A box of eight shared vertices without an underside, which looks round.</summary>
    static void AddLump(MeshBuilder mesh, Vector3 foot, float half, float height, Vector3 rgb)
    {
        ReadOnlySpan<Vector3> corners = [new(1, 0, 1), new(1, 0, -1), new(-1, 0, -1), new(-1, 0, 1)];
        mesh.Coat = new(Vector3.Lerp(rgb, Haze, Muting) * 0.85f);
        var first = mesh.Vertices.Length;
        foreach (var corner in corners)
        {
            mesh.Add(foot + corner * half, corner with { Y = -0.3f });
            mesh.Add(foot + corner * half * 0.95f + Vector3.UnitY * height, corner with { Y = 0.9f });
        }

        // Even offsets are at the foot, odd ones at the top; the remainder by 8 joins the last
        // corner (6, 7) to the first (0, 1).
        for (var side = 0; side < 8; side += 2)
            mesh.Quad(first + side, first + side + 1, first + (side + 3) % 8, first + (side + 2) % 8);
        mesh.Quad(first + 1, first + 3, first + 5, first + 7);
    }

    static Vector3 Rgb(string hex) => Colour.Parse(hex).Rgb;
}
