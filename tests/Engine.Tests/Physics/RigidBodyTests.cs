namespace Zarvel.Engine.Tests;

public sealed class RigidBodyTests : PhysicsYard
{
    static RigidBody Throw(Vector3 from, Vector3 velocity) =>
        Place(new Collider { Radius = 0.1f }, from).SceneObject.Add(new RigidBody { Velocity = velocity, Gravity = new(0, -10, 0) });

    [Fact]
    public void It_flies_on_the_exact_parabola()
    {
        var body = Throw(new(0, 1, 0), new(10, 10, 0));
        App.Rate = 30;
        Run(1.5f);
        Near(new(15, 4.75f, 0), body.SceneObject.Position);
    }

    [Fact]
    public void A_bounce_reaches_a_quarter_of_the_height_and_is_reported_and_the_body_comes_to_rest()
    {
        var body = Throw(new(0, 2.1f, 0), new(3, 0, 0));
        var contacts = body.SceneObject.Add(new Contacts());
        RunUntil(() => body.Velocity.Y > 0);
        RunUntil(() => body.Velocity.Y < 0);
        Assert.Equal(0.6f, body.SceneObject.Position.Y, tolerance: 0.02f);
        Assert.Equal((1, 1), (contacts.Begun, contacts.Ended));

        Run(5);
        Assert.Equal(0, body.Velocity.Length(), tolerance: 0.01f);
        Assert.Equal(contacts.Ended + 1, contacts.Begun);
    }

    [Fact]
    public void Hard_throws_stay_inside_a_box_of_thin_walls()
    {
        foreach (var yaw in new[] { 0, 90, 180, 270 })
            Block(Quaternion.Euler(0, yaw, 0) * new Vector3(0, 2, 2), new(5, 4, 0.2f), new(0, yaw, 0));
        Block(new(0, 4, 0), new(5, 0.2f, 5));
        Physics.SetCollisions(0, Solids);
        var bodies = Enumerable.Range(0, 300).Select(_ => Throw(new(0, 1, 0), App.Random.OnUnitSphere * 25)).ToList();
        bodies.ForEach(body => body.SceneObject.Layer = 0);
        Run(3);
        Assert.All(bodies, body => Assert.True(new Box(new(0, 2, 0), new(1.9f, 2, 1.9f)).Contains(body.SceneObject.Position)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_ignored_collider_is_flown_through(bool ignored)
    {
        var body = Throw(new(0, 1, 0), new(0, 0, 20));
        Physics.IgnorePair(Place(new CharacterController(), new(0, 0, 2)), body.Get<Collider>()!, ignored);
        Run(0.3f);
        Assert.Equal(ignored, body.SceneObject.Position.Z > 2);
    }

    sealed class Contacts : Component, IContactListener
    {
        public int Begun { get; private set; }
        public int Ended { get; private set; }

        public void ContactBegan(Collider other) => Begun++;

        public void ContactEnded(Collider other) => Ended++;
    }
}
