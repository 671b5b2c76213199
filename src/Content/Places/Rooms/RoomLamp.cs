namespace Zarvel.Content;

/// <summary>A lamp as a room's file gives it.</summary>
public sealed record RoomLamp : LampLight
{
    public required string Colour { get; init; }
    public int Copies { get; init; } = 1;
    public Vector3 Step { get; init; }
    public bool Mirror { get; init; }

    /// <summary>An object with this lamp, whose place and aim are meant from that object.</summary>
    public SceneObject Create() => new("Lamp") { new Lamp(this) { Colour = Looks.ColourOf(Colour) } };

    internal IEnumerable<RoomLamp> WithCopies() =>
        from copy in Enumerable.Range(0, Copies)
        from side in Mirror ? new[] { 1, -1 } : [1]
        let flip = new Vector3(side, 1, 1)
        select this with { At = (At + Step * copy) * flip, Aim = (Aim + Step * copy) * flip };
}
