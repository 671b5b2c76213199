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
    public void A_wall_pushes_the_camera_in_at_once_and_lets_it_out_gently()
    {
        Follow(side: 0);
        var wall = Scenes.Active.Add(new SceneObject("Wall") { Layer = WallLayer, LocalPosition = new(0, 0, -1.5f) });
        wall.Add(new Collider { Half = new(5, 5, 0.5f) });
        _test.Step();
        Assert.Equal(-0.8f, Eye.Z, 0.02f);

        wall.Active = false;
        _test.Step();
        Assert.InRange(Eye.Z, -1.1f, -0.8f);
        _test.Run(0.5f);
        Assert.Equal(-3, Eye.Z);
    }

    [Fact]
    public void The_camera_comes_in_along_its_line_before_a_wall_passes_behind()
    {
        Follow(side: 0);
        var wall = Scenes.Active.Add(new SceneObject("Wall") { Layer = WallLayer, LocalPosition = new(7, 0, -3.5f) });
        wall.Add(new Collider { Half = new(5, 5, 2) });
        _test.Step();
        for (var (time, distance) = (0f, 3f); time < 0.8f; time += Time.RealDelta)
        {
            _fighter.Position = Vector3.Right * 6 * time;
            _test.Step();
            var arm = Eye - _fighter.Position;
            Assert.InRange(distance + arm.Z, -0.4f, 0.4f);
            Assert.Equal(0, arm.X, 0.001f);
            Assert.False(Physics.Touches(Eye, _camera.Near, LayerMask.Of(WallLayer)));
            distance = -arm.Z;
        }
    }

    VirtualCamera Follow(float side) => Scenes.Active.Add(
        new VirtualCamera
        {
            Follow = _fighter, LookAt = _fighter, Shoulder = new(side, 0), Distance = 3, WallMask = LayerMask.Of(WallLayer),
        });
}
