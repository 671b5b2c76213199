namespace Zarvel.Content;

/// <summary>Makes the meshes and the painted floor of an arena, as team 1 sees it.</summary>
static class ArenaPicture
{
    const float StageMargin = 2;

    public static PaintSlot WallLights(int zone) => PaintSlot.FirstLight + (byte)zone;

    public static PaintSlot WindowLights(int zone) => WallLights(Arena.ZoneCount + zone);

    public static SceneryPicture Make(Arena arena)
    {
        // Crates can break, so they have renderers of their own.
        var lasting = arena.Fittings.Where(fitting => fitting.Kind.Class != KindClass.Crate).ToArray();
        var scenery = new SceneryBuilder(lasting, arena.Palette)
        {
            IsOnStage = at =>
                MathF.Abs(at.X) < Arena.Width / 2 + StageMargin && MathF.Abs(at.Z) < Arena.Length / 2 + StageMargin && at.Y >= 0,
        };
        return scenery.Build() with { Floor = new FloorPainter(arena).Paint() };
    }
}
