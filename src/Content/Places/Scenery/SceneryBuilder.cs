namespace Zarvel.Content;

/// <summary>Merges the things of a place into few meshes, with the shade of their nooks and the light of their lamps baked in.</summary>
sealed class SceneryBuilder(IReadOnlyList<Fitting> fittings, Palette palette)
{
    const float StageCell = 10;
    const float BackdropCell = 30;
    const float ShadowInset = 0.06f;

    /// <summary>Tells the things on which shadows can fall.</summary>
    public required Func<Vector3, bool> IsOnStage { get; init; }

    public IReadOnlyList<RoomLamp> Lamps { get; init; } = [];

    public SceneryPicture Build()
    {
        var nooks = new Nooks(fittings);
        var parts = fittings.OrderBy(UsualDistance).GroupBy(CellOf).AsParallel().AsOrdered()
            .SelectMany(cell => PartsOf(cell.Key.Layer, [.. cell], nooks));
        return new([.. parts.Where(part => part.Near.Indices.Length > 0)], BuildShadow());
    }

    /// <summary>
    /// From where players mostly look: at the far end, from the middle of the width. What is drawn near to far costs least.
    /// </summary>
    static float UsualDistance(Fitting fitting) => fitting.Box.At.Z + fitting.Size.Length() / 2 + MathF.Abs(fitting.Box.At.X);

    (SceneryLayer Layer, int X, int Z) CellOf(Fitting fitting)
    {
        var at = fitting.Box.At;
        if (IsOnStage(at) && fitting.Size.Length() < 6 * StageCell)
            return (SceneryLayer.Stage, Math.Sign((int)(at.X / (StageCell / 2))), (int)MathF.Round(at.Z / StageCell));

        return (SceneryLayer.Backdrop, at.X < 0 ? -1 : 1, Math.Clamp((int)MathF.Round(at.Z / BackdropCell), -2, 2));
    }

    IEnumerable<SceneryPart> PartsOf(SceneryLayer layer, Fitting[] cell, Nooks nooks)
    {
        var far = BuildMesh(cell, fine: false, nooks);
        yield return new(layer, layer == SceneryLayer.Stage ? BuildMesh(cell, fine: true, nooks) : far, far);

        var crowd = new MeshBuilder();
        foreach (var fitting in cell)
            Spectators.Add(crowd, fitting);

        var people = crowd.Build();
        yield return new(SceneryLayer.Crowd, people, people);
    }

    Mesh BuildMesh(Fitting[] cell, bool fine, Nooks nooks)
    {
        var merged = new Triangles();
        foreach (var fitting in cell)
        {
            var triangles = new FittingMesh(fitting, palette, fine).Build();
            triangles.Split(NeedsMoreVertices);
            nooks.Darken(triangles.Vertices, fitting);
            merged.Add(triangles);
        }

        foreach (ref var vertex in merged.Vertices)
            vertex.Outward = LampLightOn(vertex);
        return merged.ToMesh();
    }

    // Light and haze are worked out at the vertices only, so large faces need more of them, and most of all near a lamp.
    bool NeedsMoreVertices(Vector3 from, Vector3 to)
    {
        const float LongestInHaze = 50, LongestInLight = 1.1f;
        var (length, middle) = (Vector3.Distance(from, to), (from + to) / 2);
        return length > LongestInHaze + middle.Length() / 2
            || (length > LongestInLight && Lamps.Any(lamp => Vector3.Distance(lamp.At, middle) < 0.8f * lamp.Reach + length / 2));
    }

    PackedDirection LampLightOn(in Vertex vertex)
    {
        var light = Vector3.Zero;
        foreach (var lamp in Lamps)
            light += Srgb.ToLight(palette[lamp.Colour]) * lamp.On(vertex.Position, vertex.Normal.Unpacked);

        // The shader squares it again: a byte has more steps for dim light this way.
        return PackedDirection.Of(Vector3.SquareRoot(light / 4));
    }

    Mesh BuildShadow()
    {
        var mesh = new MeshBuilder();
        foreach (var fitting in fittings.Where(fitting => fitting.Kind.Shades))
        {
            if (fitting.Box.Light is not null && fitting.Kind.Class == KindClass.Scenery)
                continue;

            if (fitting.Kind.Class is KindClass.Scenery or KindClass.Pieces)
            {
                new FittingMesh(fitting, palette, fine: false).AddPieces(mesh);
                continue;
            }

            // A caster as large as its cover would draw stripes on it.
            mesh.Place = Matrix4x4.CreateTranslation(0, fitting.Size.Y / 2 - ShadowInset, 0) * fitting.Place;
            mesh.Box(fitting.Size - new Vector3(4 * ShadowInset, 0, 4 * ShadowInset));
        }

        return mesh.Build();
    }
}
