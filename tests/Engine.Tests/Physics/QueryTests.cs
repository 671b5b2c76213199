namespace Zarvel.Engine.Tests;

public sealed class QueryTests : PhysicsYard
{
    static Collider Wall(float z) => Block(new(0, 1, z), new(4, 2, 0.2f));

    static float[] Distances(float fromZ, float radius = 0, bool triggers = true)
    {
        var hits = new Hit[3];
        var count = Physics.CastAll(new(0, 1, fromZ), Vector3.Forward * 3, 20, Solids, hits, radius, triggers);
        return [.. hits.Take(count).Select(hit => MathF.Round(hit.Distance, 3))];
    }

    [Theory]
    [InlineData(0, 0, new[] { 4.9f, 6.9f, 8.9f })]
    [InlineData(5, 0, new[] { 1.9f, 3.9f, 5.9f })]
    [InlineData(0, 0.25f, new[] { 4.65f, 6.65f, 8.65f })]
    [InlineData(8.7f, 0.25f, new[] { 1.95f })]
    public void Casts_report_the_nearest_in_order_and_never_what_they_start_in(float fromZ, float radius, float[] expected)
    {
        foreach (var z in new[] { 11, 7, 5, 9 })
            Wall(z);
        Assert.Equal(expected, Distances(fromZ, radius));
    }

    [Fact]
    public void Every_change_counts_for_the_very_next_query()
    {
        var parent = Scenes.Active.Add(new SceneObject());
        var wall = Wall(5);
        wall.SceneObject.Parent = parent;
        Assert.Equal([4.9f], Distances(0));

        wall.SceneObject.Layer = 0;
        parent.Position = Vector3.Forward;
        Assert.Empty(Distances(0));
        wall.SceneObject.Layer = Solid;
        Assert.Equal([5.9f], Distances(0));

        parent.Position = Vector3.Forward * 2;
        wall.Trigger = true;
        Assert.Equal([6.9f], Distances(0));
        Assert.Empty(Distances(0, triggers: false));

        wall.Enabled = false;
        Assert.Empty(Distances(0));
        Near(new(0, 1, 7), wall.Bounds.Centre);
    }

    [Fact]
    public void A_short_buffer_keeps_the_nearest_overlaps()
    {
        Collider[] walls = [Wall(3), Wall(1), Wall(4), Wall(2)];
        var found = new Collider[2];
        Assert.Equal(2, Physics.Overlap(new Vector3(0, 5.5f, 0), 5.4f, Solids, found));
        Assert.Equal([walls[1], walls[3]], found);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(45, 0)]
    public void Turned_boxes_overlap_by_their_shapes_and_not_by_their_bounds(float yaw, int expected)
    {
        Block(new(0, 3, 0), new(2, 2, 2));
        var box = new Box(new(1.8f, 3, 1.8f), Vector3.One);
        Assert.Equal(expected, Physics.Overlap(box, Quaternion.Euler(0, yaw, 0), Solids, new Collider[4]));
    }

    [Fact]
    public void A_volume_tells_of_enter_stay_and_exit_also_when_the_visitor_is_switched_off()
    {
        var trigger = Place(new Collider { Half = Vector3.One, Trigger = true, Watches = Solids }, new(0, 5, 0));
        var news = trigger.SceneObject.Add(new TriggerNews());
        var visitor = Place(new CharacterController(), new(0, 4, 0));
        Action[] changes =
        [
            () => { },
            () => { },
            () => visitor.Enabled = false,
            () => visitor.Enabled = true,
            () => visitor.SceneObject.Destroy(),
        ];
        foreach (var change in changes)
        {
            change();
            App.Step(Time.FixedStep);
        }

        Assert.Equal(["enter", "stay", "exit", "enter", "exit"], news.Heard);
    }

    sealed class TriggerNews : Component, ITriggerEnter, ITriggerStay, ITriggerExit
    {
        public List<string> Heard { get; } = [];

        public void TriggerEnter(Collider other) => Heard.Add("enter");

        public void TriggerStay(Collider other) => Heard.Add("stay");

        public void TriggerExit(Collider other) => Heard.Add("exit");
    }
}
