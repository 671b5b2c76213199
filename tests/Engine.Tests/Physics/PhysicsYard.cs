namespace Zarvel.Engine.Tests;

/// <summary>An app with a floor at height 0, to put walls, walkers and balls on.</summary>
public abstract class PhysicsYard : TestApp
{
    protected const int Solid = 1;
    protected static readonly LayerMask Solids = LayerMask.Of(Solid);

    protected PhysicsYard()
    {
        Block(new(0, -0.5f, 0), new(100, 1, 100));
        Step();
    }

    protected static Collider Block(Vector3 centre, Vector3 size, Vector3 angles = default) =>
        Place(new Collider { Half = size / 2 }, centre, angles);

    protected static T Place<T>(T collider, Vector3 position, Vector3 angles = default) where T : Collider
    {
        Scenes.Active.Add(new SceneObject { Layer = Solid, Position = position, Angles = angles }).Add(collider);
        return collider;
    }

    protected static void Near(Vector3 expected, Vector3 actual, float within = 0.002f) =>
        Assert.True(Vector3.Distance(expected, actual) <= within, $"Expected {expected}, found {actual}");
}
