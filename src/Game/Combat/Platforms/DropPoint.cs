namespace Zarvel.Game.Combat;

/// <summary>Places in a zone at which something can be dropped: its own object and those below it. No mode drops anything yet.</summary>
public sealed class DropPoint : Component
{
    List<SceneObject> _occupiedDropPoints = [];

    public ZoneBase? Zone { get; init; }

    public Vector3 AvailablePosition => _occupiedDropPoints[App.Current.Random.Range(0, _occupiedDropPoints.Count)].Position;

    static List<DropPoint> DropPoints => App.Current.One<Registered>().DropPoints;

    /// <summary>The nearest of those whose zone holds the position, or else of all.</summary>
    public static DropPoint? GetClosestDropPoint(Vector3 position) =>
        DropPoints.MinBy(point => (!point.Zone!.CheckIfInZone(position), Vector3.Distance(point.SceneObject.Position, position)));

    protected override void OnCreated()
    {
        if (Zone is null)
            return;

        DropPoints.Add(this);
        _occupiedDropPoints = [.. ActiveFrom(SceneObject)];
    }

    // They go together, with their scene.
    protected override void OnDestroyed() => DropPoints.Clear();

    static IEnumerable<SceneObject> ActiveFrom(SceneObject top) =>
        top.Children.Where(child => child.Active).SelectMany(ActiveFrom).Prepend(top);

    sealed class Registered
    {
        public List<DropPoint> DropPoints { get; } = [];
    }
}
