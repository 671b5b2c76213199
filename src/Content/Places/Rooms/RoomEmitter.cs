/*
 * Creates the scene object that drops confetti in a room, placed at At and passing size, rate and
 * fall to a Confetti component.
 */
namespace Zarvel.Content;

/// <summary>A box from which confetti falls.</summary>
public sealed record RoomEmitter(RoomEmitter.Sort Kind, Vector3 At, Vector3 Size, float PerSecond, float Fall)
{
    public enum Sort { Confetti }

    public SceneObject Create() =>
        new SceneObject("Confetti") { LocalPosition = At }
            .Add(new Confetti { Size = Size, PerSecond = PerSecond, Fall = Fall })
            .SceneObject;
}
