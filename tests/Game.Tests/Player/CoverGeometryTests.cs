namespace Zarvel.Game.Tests;

public sealed class CoverGeometryTests : TestApp
{
    static BoxCover Cover(Vector3 size, Vector3 at, Vector3 angles = default, float scaleX = 1)
    {
        var bounds = new Box(Vector3.Up * size.Y / 2, size / 2);
        var box = Scenes.Active.Add(new SceneObject { Position = at, Angles = angles, LocalScale = new(scaleX, 1, 1) });
        box.Add(new Collider { Centre = bounds.Centre, Half = bounds.Half });
        return box.Add(new BoxCover { LocalBounds = bounds });
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(10, 30, 1)]
    [InlineData(0, 200, -1)]
    public void Faces_stand_upright_look_outwards_and_have_their_corners_as_a_viewer_sees_them(float tilt, float yaw, float scaleX)
    {
        var cover = Cover(new(3, 1, 2), new(5, 0, 5), new(tilt, yaw, 0), scaleX);
        Assert.All(cover.Faces, face =>
        {
            var front = face.Index % 2 == 0;
            Assert.Equal(0, Vector3.Distance(face.Normal, Quaternion.Euler(0, yaw + 90 * face.Index, 0) * Vector3.Forward), 0.001f);
            Assert.Equal(0, Vector3.Distance(face.Center, cover.Position + face.Normal * (front ? 1 : 1.5f)), 0.001f);
            Assert.Equal(0, Vector3.Distance(face.Right, Vector3.Cross(Vector3.Up, -face.Normal)), 0.001f);
            Assert.Equal(0, Vector3.Distance(face.RightCorner.Position, face.LeftCorner.Position + face.Right * (front ? 3 : 2)), 0.001f);
        });
    }

    [Theory]
    [InlineData(0.98f, 0, 0, null)]
    [InlineData(0.995f, 0.2f, 0, 0f)]
    [InlineData(2, 0.7f, 0, 0f)]
    [InlineData(3, -0.5f, 0, -1.25f)]
    [InlineData(3, 0, 0, 1.25f)]
    [InlineData(5, 0, 0, null)]
    [InlineData(2, 0, 121, null)]
    public void A_face_offers_its_centre_or_the_corner_near_the_hit(float width, float hitX, float lookYaw, float? placeX)
    {
        var hit = new Vector3(hitX, 0.1f, 5);
        Cover(new(width, 1, 1), new(0, 0, 5.5f)).FindCoverByHit(hit, Vector3.Back, out var point);
        var look = Quaternion.Euler(0, lookYaw, 0) * Vector3.Forward;

        var filterer = new CoverSearchResultsFilterer(new(), 0.3f);
        var found = filterer.Filter([new(point, point.Position, null)], default, hit, look, null, out var best);

        Assert.Equal(placeX is not null, found);
        if (placeX is { } x)
            Assert.Equal(0, Vector3.Distance(new(x, 0, 4.7f), best.Position), 0.001f);
    }

    [Fact]
    public void A_ray_reports_thin_walls_in_order_with_distances_from_its_origin()
    {
        foreach (var z in new[] { 9, 5, 7 })
            Cover(new(2, 1, 0.2f), new(0, 0, z));
        var hits = new Hit[6];
        CastCommand[] rays =
        [
            new(new(0, 0.1f, 0), Vector3.Forward * 2, 20, LayerMask.All),
            new(new(0, 0.1f, 0), Vector3.Forward, 6, LayerMask.All),
        ];

        new RaycastAllCommand(rays, hits, maxHits: 3, minStep: 0.0001f).Schedule();

        Assert.Equal([4.9f, 6.9f, 8.9f, 4.9f, 0, 0], hits.Select(hit => MathF.Round(hit.Distance, 3)));

        new SpherecastAllCommand([rays[0] with { Radius = 0.2f }], hits, maxHits: 3).Schedule();
        Assert.Equal([4.7f, 6.7f, 8.7f], hits[..3].Select(hit => MathF.Round(hit.Distance, 2)));
    }

    [Fact]
    public void A_turned_cover_fits_its_box_to_its_collider()
    {
        var cover = Cover(new(2, 1, 4), new(3, 0, 5));
        cover.SceneObject.Angles = new(0, 30, 0);
        var authored = cover.LocalBounds;
        cover.LocalBounds = default;
        cover.SceneObject.Add(new SceneObject("Solid") { new Collider { Centre = authored.Centre, Half = authored.Half } });

        cover.CalculateBoundsByColliders();

        Assert.True(cover.LocalBounds.Half.Same(authored.Half) && cover.LocalBounds.Centre.Same(authored.Centre));
        Assert.Equal(30, cover.SceneObject.Angles.Y, 0.01);
    }

    [Theory]
    [InlineData(45, true)]
    [InlineData(46, false)]
    public void A_bots_cover_looks_away_from_the_target(float degrees, bool found)
    {
        var cover = Cover(new(2, 1, 1), new(0, 0, 5.5f));
        cover.ActiveFaces[BoxCover.RightFace] = cover.ActiveFaces[BoxCover.LeftFace] = false;
        cover.RecalculateFacesIfChanged(force: true);
        var centre = new Vector3(0, 0, 5);
        var target = centre + Quaternion.Euler(0, degrees, 0) * Vector3.Forward * 20;

        Assert.Equal(found, new CoverPositionFinder(null!).FindCoveringFromTarget(default, 10, target, false, false, out var place));
        Assert.Equal(found ? centre : default, place);
    }

    [Fact]
    public void Cover_points_form_a_ring_with_a_corner_between_two_faces()
    {
        var cover = Cover(new(4, 1, 2), new(0, 0, 6));
        cover.SceneObject.Add(new SceneObject()).Add(new CoverLine()).Recreate();

        var point = new CoverLineManager().GetClosestCoverPoint(cover, new(1.4f, 0, 4))!;

        Assert.Equal(0, Vector3.Distance(new(1.5f, 0, 4.5f), point.CoverPosition), 0.001f);
        Assert.Equal((false, true), (point.Left.IsCorner, point.Right.IsCorner));
        Assert.Same(point, Enumerable.Range(0, 8).Aggregate(point, (at, _) => at.Right.Point!));
    }

    [Theory]
    [InlineData(1.9f, 0, true)]
    [InlineData(2.1f, 0, false)]
    [InlineData(1.9f, 90, false)]
    public void A_marked_spot_is_found_by_squared_distance_and_by_the_way_its_cover_faces(float distance, float yaw, bool found)
    {
        Cover(new(4, 1, 1), new(0, 0, 1)).SceneObject.Layer = GameLayers.Cover;
        Scenes.Active.Add(new SceneObject { new CoverPosition() });

        var spot = CoverPosition.FindClosestCover(new(distance, 0, 0), 4, Quaternion.Euler(0, yaw, 0) * Vector3.Forward, 30);

        Assert.Equal(found, spot is not null);
        Assert.Null(Scenes.Find<CoverPosition>());
    }

    [Theory]
    [InlineData(0, 6)]
    [InlineData(60, 5.444f)]
    [InlineData(-300, 5.444f)]
    [InlineData(-180, 5)]
    public void Speed_follows_the_angle_between_moving_and_facing(float angle, float speed) =>
        Assert.Equal(speed, new SpeedBasedOnDirection().Evaluate(angle), 0.001f);
}
