namespace Zarvel.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    const int WallLayer = 9;

    readonly TestApp _test = new();
    readonly Camera _camera = Scenes.Active.Add(new Camera());
    readonly SceneObject _fighter = Scenes.Active.Add(new SceneObject("Fighter"));

    Vector3 Eye => _camera.SceneObject.Position;

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1024, 768)]
    public void The_ray_through_a_points_pixel_meets_it(int width, int height)
    {
        Screen.Size = new(width, height);
        var point = new Vector3(1, 0.5f, 10);
        var seen = _camera.ToScreen(point);
        var (origin, direction) = _camera.Ray(seen.XY);

        Assert.True(seen.X > width / 2f && seen.Y > height / 2f);
        Assert.Equal((10, -10), (seen.Z, _camera.ToScreen(point with { Z = -10 }).Z));
        Assert.True(Vector3.Distance(point, origin + direction * point.Length()) < 0.001f);
    }

    [Fact]
    public void The_newest_camera_drives_and_its_blend_moves_with_the_fighter()
    {
        Follow(side: 1);
        _test.Step();
        Assert.Equal(new Vector3(1, 0, -3), Eye);

        var left = Follow(side: -1);
        for (var lastSide = Eye.X; lastSide > -1; lastSide = Eye.X)
        {
            _fighter.Position += Vector3.Forward;
            _test.Step();
            Assert.InRange(lastSide - Eye.X, 0.0001f, 0.3f);
            Assert.Equal(_fighter.Position.Z - 3, Eye.Z, 0.001f);
        }

        left.SceneObject.Active = false;
        _test.Run(0.3f);
        Assert.Equal(1, Eye.X);
    }

    [Fact]
    public void A_driver_that_comes_closer_does_so_in_the_time_of_a_blend()
    {
        var driver = Follow(side: 1);
        _test.Step();
        (driver.Distance, driver.Fov) = (2, 30);
        for (var before = (-3f, 54f); before != (-2, 30); before = (Eye.Z - _fighter.Position.Z, _camera.Fov))
        {
            _fighter.Position += Vector3.Forward;
            _test.Step();
            Assert.InRange(Eye.Z - _fighter.Position.Z - before.Item1, 0.0001f, 0.3f);
            Assert.InRange(before.Item2 - _camera.Fov, 0.0001f, 6);
        }
    }

    [Fact]
    public void Somebody_far_off_is_cut_to()
    {
        Follow(side: 0);
        _test.Step();
        Follow(side: 0).TargetOffset = new(20, 0, 0);
        _test.Step();
        Assert.Equal(new Vector3(20, 0, -3), Eye);
    }

    [Fact]
    public void It_looks_through_a_wall_at_the_back_but_aims_from_before_it()
    {
        Follow(side: 0);
        var wall = Wall(at: new(0, 0, -1.5f), half: new(5, 5, 0.5f));
        _test.Run(0.2f);
        Assert.Equal((-3, 1), (MathF.Round(_camera.Lens.Z, 3), _camera.Cutaway.StrengthOf(wall)));
        Assert.Equal(-0.8f, Eye.Z, 0.02f);

        var point = new Vector3(2, 1, 6);
        var (origin, direction) = _camera.Ray(_camera.ToScreen(point).XY);
        Assert.Equal(Eye.Z, origin.Z, 0.001f);
        Assert.True(Vector3.Distance((point - origin).Normalized, direction) < 0.001f);

        wall.SceneObject.Active = false;
        _test.Run(0.5f);
        Assert.Equal((-3, 0), (Eye.Z, _camera.Cutaway.StrengthOf(wall)));
    }

    [Theory]
    [InlineData(-1.5f, 0.7f)]
    [InlineData(-3, 1)]
    public void A_low_wall_stays_as_a_ghost_unless_the_camera_stands_in_it(float z, float faded)
    {
        Follow(side: 0);
        var wall = Wall(at: new(0, 0, z), half: new(5, 0.5f, 0.5f));
        _test.Run(0.5f);
        Assert.Equal(faded, _camera.Cutaway.StrengthOf(wall));
    }

    [Fact]
    public void A_wall_that_passes_behind_fades_before_it_comes_and_does_not_move_the_picture()
    {
        Follow(side: 0);
        var wall = Wall(at: new(7, 0, -3.5f), half: new(5, 5, 2));
        _test.Step();
        for (var time = 0f; time < 0.8f; time += Time.RealDelta)
        {
            var cutaway = _camera.Cutaway.StrengthOf(wall);
            _fighter.Position = Vector3.Right * 6 * time;
            _test.Step();
            Assert.True(Vector3.Distance(_camera.Lens, _fighter.Position + Vector3.Back * 3) < 0.001f);
            Assert.InRange(_camera.Cutaway.StrengthOf(wall) - cutaway, 0, 0.5f);
            Assert.False(Physics.Touches(Eye, _camera.Near, LayerMask.Of(WallLayer)));
        }

        Assert.Equal(1, _camera.Cutaway.StrengthOf(wall));
    }

    [Theory]
    [InlineData(0, -1.5f, 1)]
    [InlineData(75, -0.1f, 0)]
    public void At_the_edge_it_stays_inside_unless_it_looks_straight_back_in(float yaw, float z, float faded)
    {
        var edge = Wall(at: new(0, 0, -1), half: new(20, 5, 0.5f));
        Follow(side: 0).EdgeMask = LayerMask.Of(WallLayer);
        _fighter.Angles = new(0, yaw, 0);
        _test.Run(0.5f);
        Assert.Equal((z, faded), (MathF.Round(_camera.Lens.Z, 2), _camera.Cutaway.StrengthOf(edge)));
    }

    [Fact]
    public void Who_is_put_elsewhere_leaves_the_edge_behind()
    {
        Wall(at: new(0, 0, -1), half: new(20, 5, 0.5f));
        Follow(side: 0.7f).EdgeMask = LayerMask.Of(WallLayer);
        _fighter.Angles = new(0, 75, 0);
        _test.Run(0.5f);
        _fighter.Position = new(0, 0, 30);
        _test.Step();
        var atOnce = Eye;
        _test.Run(1);
        Assert.Equal(Eye, atOnce);
    }

    [Fact]
    public void In_a_corner_of_the_edge_it_keeps_him_in_the_picture_and_shows_nothing_outside()
    {
        Wall(at: new(0, 0, -0.5f), half: new(20, 5, 0.5f));
        Wall(at: new(-0.5f, 0, 0), half: new(0.5f, 5, 20));
        Follow(side: 0.7f).EdgeMask = LayerMask.Of(WallLayer);
        _fighter.Position = new(0.35f, 0, 0.35f);
        for (var yaw = 0; yaw <= 90; yaw += 5)
        {
            _fighter.Angles = new(0, yaw, 0);
            _test.Run(0.5f);
            Assert.True(_camera.ToViewport(_fighter.Position) is { X: > 0.1f and < 0.9f, Z: > 1 }, $"lost at {yaw} degrees");
            Assert.All([0.05f, 0.95f], share => Assert.True(ComesIn(share * Screen.Width), $"outside to be seen at {yaw} degrees"));
        }

        // Before long, the sight along that column of pixels is inside.
        bool ComesIn(float x)
        {
            var way = _camera.Ray(new(x, Screen.Height / 2)).Direction;
            return Enumerable.Range(0, 40).Select(step => _camera.Lens + way * step / 5).Any(spot => spot is { X: >= 0, Z: >= 0 });
        }
    }

    [Fact]
    public void A_camera_that_looks_down_on_somebody_goes_round_the_wall_behind_him()
    {
        Wall(at: new(0, 0, -1), half: new(3, 3, 0.5f));
        var above = Follow(side: 0);
        (above.FacesFollowed, above.Shoulder) = (true, new(0, 2));
        _test.Run(1);
        Assert.False(Physics.Line(_camera.Lens, _fighter.Position, LayerMask.Of(WallLayer)).Found);
        Assert.True(Vector2.Distance(new(0.5f), _camera.ToViewport(_fighter.Position).XY) < 0.001f);
    }

    static Collider Wall(Vector3 at, Vector3 half) =>
        Scenes.Active.Add(new SceneObject("Wall") { Layer = WallLayer, LocalPosition = at }).Add(new Collider { Half = half });

    VirtualCamera Follow(float side) => Scenes.Active.Add(
        new VirtualCamera
        {
            Follow = _fighter, LookAt = _fighter, Shoulder = new(side, 0), Distance = 3, WallMask = LayerMask.Of(WallLayer),
        });
}
