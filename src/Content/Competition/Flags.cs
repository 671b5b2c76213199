/*
 * Draws country flags from data instead of image files. For each code, Register adds a sprite
 * under the game's path that only names a second path, and at that second path the Portrait that
 * renders the flag. The portrait photographs a mesh which Flag.Draw builds from flat coloured
 * patches.
 */
namespace Zarvel.Content;

/// <summary>Makes the simple flags of flags.json into pictures, under the paths at which the game looks for a country's.</summary>
static class Flags
{
    /// <summary>
    /// Three to two, the same shape as the cloth of 18 by 12, so the flag fills the picture
    /// exactly.
    /// </summary>
    const int Width = 96, Height = 64;
    /// <summary>
    /// The cloth is one unit high, and an angle of 1/20 radian, about 2.9 degrees, covers one unit
    /// at a distance of 20. Changing the distance therefore keeps the framing, and a view this
    /// narrow hides the small steps in depth between patches.
    /// </summary>
    const float Distance = 20;
    const int DiscSides = 24;

    static readonly Lighting Even = new() { Sun = Vector3.Back, SunColour = Colour.White, SunStrength = 1.5f, SkyStrength = 0.3f };

    public static void Register()
    {
        // The default stands in for every country without a picture, so it is a plain pennant and nobody's flag.
        Resources.Add<Sprite>(PathOf(CountryFlagProvider.DefaultFlagCountryCode), () => Icons.Flag);
        foreach (var code in Values.Names(nameof(Flags)))
        {
            var picture = $"{PathOf(code)}/picture";
            Resources.Add<Sprite>(PathOf(code), () => picture);
            Resources.Add(picture, () => Picture(Values.Named<Flag>(code, nameof(Flags))));
        }
    }

    static string PathOf(string code) => $"{CountryFlagProvider.FlagsResourcesPath}/{code}";

    static Portrait Picture(Flag flag) => new(
        Width, Height,
        () => Scenes.Active.Add(new SceneObject("Flag") { new Renderer { Mesh = new Mesh(flag.Draw) } }),
        _ => (new Pose(new(0.75f, -0.5f, -Distance), Quaternion.Identity), float.RadiansToDegrees(1 / Distance)))
    {
        Lighting = Even,
    };

    /// <summary>Equal stripes, then boxes over them, then discs. The cloth is 18 wide and 12 high, from its top left corner.</summary>
    sealed record Flag
    {
        const float GridWidth = 18, GridHeight = 12;

        public Colour[] Rows { get; init; } = [];
        public Colour[] Columns { get; init; } = [];
        public Box[] Boxes { get; init; } = [];
        public Disc[] Discs { get; init; } = [];

        public void Draw(MeshBuilder mesh)
        {
            // A flag without rows or columns divides by zero here, which in floats gives infinity
            // and does no harm, since the Select over the empty array never uses it. Three rows
            // give stripes 4 high, the second from 4 to 8.
            var (row, column) = (GridHeight / Rows.Length, GridWidth / Columns.Length);
            Box[] boxes =
            [
                .. Rows.Select((colour, i) => new Box(colour, 0, i * row, GridWidth, (i + 1) * row)),
                .. Columns.Select((colour, i) => new Box(colour, i * column, 0, (i + 1) * column, GridHeight)),
                .. Boxes,
            ];
            var patches = boxes.Select(box => (box.Colour, box.Corners)).Concat(Discs.Select(disc => (disc.Colour, disc.Corners)));
            // Later patches lie nearer to the camera, so columns cover rows, boxes cover both and
            // discs cover everything.
            foreach (var (layer, (colour, corners)) in patches.Index())
            {
                mesh.Coat = new(new(colour.R, colour.G, colour.B));
                // Y is negated because the data counts downwards from the top. Dividing by the
                // height makes the cloth 1.5 wide and 1 high.
                var points = Array.ConvertAll(corners, at => mesh.Add(new Vector3(at.X, -at.Y, -layer / 10f) / GridHeight, Vector3.Back));
                // A fan from the first corner, which is right only for convex outlines: a box
                // gives 2 triangles, a disc 22.
                for (var i = 2; i < points.Length; i++)
                    mesh.Triangle(points[0], points[i - 1], points[i]);
            }
        }
    }

    sealed record Box(Colour Colour, float Left, float Top, float Right, float Bottom)
    {
        public Vector2[] Corners => [new(Left, Top), new(Right, Top), new(Right, Bottom), new(Left, Bottom)];
    }

    sealed record Disc(Colour Colour, float X, float Y, float Radius)
    {
        /// <summary>
        /// With y counting downwards the rim runs clockwise, like a box's corners, so both kinds of
        /// patch face the same way. Step 6 of 24 is half a half turn, the point straight below the
        /// centre.
        /// </summary>
        public Vector2[] Corners => [.. Enumerable.Range(0, DiscSides).Select(i => OnRim(2f * i / DiscSides))];

        Vector2 OnRim(float halfTurns) => new Vector2(X, Y) + Radius * new Vector2(float.CosPi(halfTurns), float.SinPi(halfTurns));
    }
}
