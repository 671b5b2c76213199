namespace Zarvel.Game.Tests;

public class PlaceTests
{
    [Theory]
    [InlineData("Saltcrane", 48)]
    [InlineData("Fernglass", 55)]
    [InlineData("Tramlight", 56)]
    [InlineData("Kitefall", 54)]
    public void An_arena_is_the_same_for_both_teams(string name, int covers)
    {
        using var test = new TestApp();
        var arena = Arena.Named(name);
        Scenes.Active.Add(ArenaSolids.Create(arena));
        var solid = LayerMask.Of(GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);

        Assert.Equal(covers, Scenes.FindAll<BoxCover>().Count);
        foreach (var zone in arena.Zones)
        {
            foreach (var point in zone.PlayerSpawnPoints)
            {
                var (eye, ahead) = (zone.Middle + point.At + Vector3.Up / 2, new Pose(default, point.Turn + 7).Forward);
                var opposite = arena.Zones[^(zone.Zone + 1)];
                var twin = Assert.Single(opposite.PlayerSpawnPoints,
                    other => other.At == Arena.Turned(point.At) && other.Team != point.Team);
                var twinEye = opposite.Middle + twin.At + Vector3.Up / 2;

                var seen = Physics.Cast(eye, ahead, 200, solid);
                Assert.True(seen.Found);
                Assert.Equal(seen.Distance, Physics.Cast(twinEye, new Pose(default, twin.Turn + 7).Forward, 200, solid).Distance, 0.01f);
                Assert.True(Physics.Cast(eye, Vector3.Down, 1, LayerMask.Of(GameLayers.Floor)).Found);
            }
        }
    }

    [Fact]
    public void Whoever_is_placed_in_an_arena_stands_free_and_looks_down_a_lane()
    {
        var solid = LayerMask.Of(GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);
        foreach (var arena in Arena.All)
        {
            using var test = new TestApp();
            Scenes.Active.Add(ArenaSolids.Create(arena));
            foreach (var (zone, point) in arena.Zones.SelectMany(zone => zone.PlayerSpawnPoints.Select(point => (zone, point))))
            {
                var (pose, place) = (new Pose(zone.Middle + point.At, point.Turn), $"{arena.Name}, zone {zone.Zone}, {point.At}");
                var shoulder = pose.Position + pose.Rotation * new Vector3(0.72f, 1.55f, 0);
                var off = Maths.DeltaAngle(point.Team == PlayerTeamController.Ownership.Team1 ? 0 : 180, point.Turn);
                Assert.True(MathF.Abs(off) <= 30, $"{place} is turned by {off}");
                Assert.False(Physics.Touches(pose.Position + Vector3.Up / 2, 0.45f, solid), $"{place} touches a cover");
                Assert.False(Physics.Cast(shoulder, pose.Forward, 5, solid).Found, $"{place} looks at a wall");
            }
        }
    }

    [Fact]
    public void No_trim_stands_so_far_out_of_a_wall_that_a_fighter_sinks_into_it()
    {
        const float FighterRadius = 0.3f, FighterHeight = 2;
        using var test = new TestApp();
        foreach (var wall in Arena.All.SelectMany(arena => arena.Fittings).Where(fitting => fitting.Kind.Class == KindClass.Wall))
        {
            foreach (var piece in wall.Pieces.Where(piece => piece.Place.Translation.Y - piece.Size.Y / 2 < FighterHeight))
            {
                var beyond = Vector3.Abs(piece.Place.Translation) + (piece.Size - wall.Size) / 2;
                Assert.True(MathF.Max(beyond.X, beyond.Z) < FighterRadius, $"{piece.Role} stands out of {wall.Kind.Name} by {beyond}");
            }
        }
    }

    [Fact]
    public void Every_place_can_be_drawn()
    {
        using var test = new TestApp();
        var rooms = Room.Names
            .SelectMany(name => Room.Named(name).Create(withIncluded: false).GetAll<Scenery>())
            .Select(scenery => scenery.Picture);
        foreach (var picture in rooms.Concat(Arena.All.Select(arena => arena.Picture.Value)))
            Assert.InRange(picture.Parts.Sum(part => part.Near.Vertices.Length), 100, 150_000);
    }

    [Fact]
    public void A_mistake_in_an_arena_names_its_entry()
    {
        var file = Values.File<ArenaFile>("arenas/Saltcrane.json") with { Scenery = [new() { Kind = "Crane", At = new(1, 2, 3) }] };
        var mistake = Assert.Throws<DataException>(() => new Arena(file, "Port.json"));
        Assert.Equal("Data/Port.json, the box at <1, 2, 3>: expected a kind of kinds.txt, found \"Crane\".", mistake.Message);
    }

    [Theory]
    [InlineData("Low 0 0 0 1 1 1", "line 1: expected a [Name] before the first piece")]
    [InlineData("[A] Solid 1 1 1", "line 1: expected [Name], one of Scenery, Cover")]
    [InlineData("[A] Cover 1 1 1\nMauve 0 0 0 1 1 1", "line 2: expected a colour of colours.json, found \"Mauve\"")]
    [InlineData("[A] Cover 1 1 1\n\nLow 0 5o% 0 1 1 1", "line 3: expected a number, found \"5o\"")]
    [InlineData("[A] Cover 1 1 1\nLow 0 0 0 1 1", "line 2: expected the size x y z")]
    [InlineData("[A] Cover 1 1 1\nLow 0 0 0 1 1 1 |y", "line 2: expected an option")]
    [InlineData("[A] Cover 1 1 1\n= B", "line 2: no kind B stands above")]
    public void A_mistake_in_a_kind_names_its_line(string text, string expected)
    {
        var mistake = Assert.Throws<DataException>(() => KindReader.Read("kinds.txt", text, KindCatalogue.Rooms.Palette));
        Assert.StartsWith($"Data/kinds.txt, {expected}", mistake.Message);
    }
}
