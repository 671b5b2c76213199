using static Zarvel.Game.Player.CoverHighlighter;

namespace Zarvel.Game.Tests;

public sealed class SlideGuideTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void The_guide_marks_where_the_slide_key_leads_and_nothing_for_the_dead(int team)
    {
        using var tour = new SightsTour(team);
        var pilot = new Pilot(tour);
        var move = pilot.Fighter.Need<CoverSearch>().CoverMoveFront;
        var box = Assert.IsType<CoverHighlighterBox>(move.Highlighter);
        var lit = box._renderer.FurtherMeshes[Array.IndexOf(box._renderer.SharedMaterials, box._highlightedMaterialFront) - 1];
        var frame = box._renderer.SceneObject.ToWorld(lit.Bounds.Centre);
        var arrow = Scenes.Find<UICoverGuidePointer>()!._front;
        Assert.Equal((true, 1), (box._renderer.IsLive, arrow.Alpha));
        Assert.Equal(Camera.Main!.ToScreen(move.Destination).X, arrow.ScreenPosition.X, 2f);

        pilot.Slide();
        pilot.FinishSlide();
        Assert.InRange(MaldrekUtilities.ZeroYDistance(frame, pilot.Position), 0, 0.6f);

        tour.Player.Kill();
        tour.Run(0.5f);
        Assert.DoesNotContain(Scenes.FindAll<CoverHighlighterBox>(), cover => cover._renderer.IsLive);
        Assert.DoesNotContain(Scenes.FindAll<CoverGuideSprite>(), sign => sign.Colour.A > 0);
        Assert.Equal(0, arrow.Alpha);
    }

    [Fact]
    public void The_zones_flag_makes_way_for_the_key_of_the_slide()
    {
        using var tour = new SightsTour();
        var arrow = Scenes.Find<UICoverGuidePointer>()!._front;
        var flag = Scenes.Find<UIYardPointer>()!;
        var goal = Scenes.Active.Add(new SceneObject()).Add(new YardPointer());

        // The spot on the floor that is seen just above the key, from where the flag would hang down over it.
        var (camera, key) = (Camera.Main!, arrow.ScreenRect);
        var seen = Enumerable.Range(1, 400).Select(step => camera.Lens + camera.SceneObject.Forward.Flat.Normalized * step * 0.05f);
        goal.SceneObject.Position = seen.Select(point => point with { Y = 0 }).First(point => camera.ToScreen(point).Y > key.Centre.Y);
        Post(new YardGuidPointerSetEvent(goal));
        tour.Run(1);

        Assert.Equal(1, arrow.Alpha);
        Assert.InRange(flag._pointerBackground.ScreenRect.Min.Y, arrow.ScreenRect.Max.Y - 1, arrow.ScreenRect.Max.Y + 20);
    }

    [Fact]
    public void The_zones_flag_stands_beside_the_players_own_back()
    {
        using var tour = new SightsTour();
        var flag = Scenes.Find<UIYardPointer>()!;
        var goal = Scenes.Active.Add(new SceneObject()).Add(new YardPointer());

        // The spot on the floor behind his hips, where the flag would lie on them.
        var (camera, hips) = (Camera.Main!, tour.Player.At(BodyPart.BodyPartType.Hips));
        var sight = hips - camera.Lens;
        goal.SceneObject.Position = camera.Lens + sight * (camera.Lens.Y / -sight.Y);
        Post(new YardGuidPointerSetEvent(goal));
        tour.Run(1);

        var (seen, sign) = (camera.ToScreen(hips), flag._pointerBackground.ScreenRect);
        Assert.InRange(MathF.Abs(sign.Centre.X - seen.X) - sign.Size.X / 2, 10, 200);
    }

    [Fact]
    public void The_frame_of_a_crate_that_breaks_is_gone_with_it_and_does_not_wait_in_mid_air()
    {
        using var tour = new SightsTour();
        var frame = tour.Bottom.SceneObject.Need<CoverHighlighterBox>();
        frame.SetHighlightType(HighlightType.Front, (int)CoverHighlighterBox.Face.Front);
        Assert.True(frame._renderer.IsLive);

        tour.Bottom.DealDamage(1000);
        Assert.False(frame._renderer.IsLive);

        tour.RunUntil(() => tour.Bottom.IsAlive);
        frame.SetHighlightType(HighlightType.Left, (int)CoverHighlighterBox.Face.Left);
        Assert.True(frame._renderer.IsLive);
    }

    /// <summary>Each update names the covers of the front and the left move; the result is how A and B are lit.</summary>
    [Theory]
    [InlineData("AB", "Front Left")]
    [InlineData("BA AB", "Front Left")]
    [InlineData("AA", "Front None")]
    [InlineData("AA A-", "Front None")]
    [InlineData("AA -A", "Left None")]
    [InlineData("AA BB", "None Front")]
    public void A_face_shows_the_weightiest_move_that_still_leads_to_it(string updates, string expected)
    {
        using var test = new TestApp();

        // The window has been open since the morning: floats no longer tell one frame's time from the next.
        test.App.Step(30_000);
        CoverHighlighterSingle[] covers = [Cover(), Cover()];
        Visualizer(new());
        foreach (var update in updates.Split(' '))
        {
            test.Step();
            Post(new CoverMoveDataUpdatedEvent(To(update[0]), default, To(update[1]), default, 0));
        }
        Assert.Equal(expected, string.Join(' ', covers.Select(cover => cover._renderer!.SharedMaterials[0].Name)));

        CoverMoveData To(char cover) => cover == '-' ? default : new(Vector3.One, CoverMoveType.SlideFront, covers[cover - 'A']);

        static CoverHighlighterSingle Cover() => Scenes.Active.Add(new SceneObject()).Add(new CoverHighlighterSingle
        {
            _renderer = new() { Material = new($"{HighlightType.None}") },
            _highlightedMaterialsFront = [new("Front")],
            _highlightedMaterialsLeft = [new("Left")],
            _highlightedMaterialsRight = [new("Right")],
        });
    }

    [Fact]
    public void A_search_that_wavers_between_two_covers_leaves_the_highlight_where_it_is()
    {
        using var tour = new SightsTour();
        var (search, guide) = (tour.Player.SceneObject.Need<CoverSearch>(), Scenes.Find<CoverMovementVisualizer>()!);
        var (lit, moves) = (search.CoverMoveFront, 0);
        search.Enabled = false;
        guide.HighlightMoved += type => moves += type == HighlightType.Front ? 1 : 0;
        for (var frame = 0; frame < 60; frame++, tour.Step())
            guide.OnCoverMoveDataUpdated(new(frame / 4 % 2 == 0 ? default : lit, default, default, default, 0));
        Assert.Equal(0, moves);

        tour.Run(0.2f);
        Assert.Equal(1, moves);
    }

    [Fact]
    public void Pointers_leave_out_rolls_and_a_chain_shows_its_first_three_ends_on_the_free_shoulder()
    {
        using var yard = new PracticeYard(new Obstacle(new(1, 0, 6), new(1, 2, 1)));
        var pointers = Visualizer(new() { DrawPointers = true });
        CoverMoveData[] slides = [.. Enumerable.Range(1, 4).Select(i => new CoverMoveData(new(0, 0, 3 * i), CoverMoveType.SlideFront))];
        pointers.OnCoverMoveDataUpdated(new(slides[0], slides[1] with { MoveType = CoverMoveType.RollRight }, default, default, 0));
        Assert.Equal((true, false, false), (pointers._pointerFront.Active, pointers._pointerRight.Active, pointers._pointerLeft.Active));

        var combo = Scenes.Find<ComboVisualizer>()!;
        combo._coverSearchSettings = new() { DrawComboVisualization = true };
        combo.OnSlideMovementUpdated(new(yard.Player.SceneObject.Id, default, slides[0], slides[1..], 1, Vector3.Forward));
        var markers = combo.SceneObject.Children.Where(child => child is { Active: true, Template: not null });
        Assert.Equal([(3, 1), (6, -1), (9, 1)], markers.Select(marker => (marker.Position.Z, marker.LocalScale.X)));
    }

    static CoverMovementVisualizer Visualizer(CoverSearchSettingsSO settings) =>
        Scenes.Active.Add(new SceneObject()).Add(new CoverMovementVisualizer
        {
            _coverSearchSetting = settings, _pointerFront = new(), _pointerLeft = new(), _pointerRight = new(),
        });
}
