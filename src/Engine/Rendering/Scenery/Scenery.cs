namespace Zarvel.Engine;

/// <summary>Shows all that never moves in a place. It may be turned about the upright axis with its object.</summary>
/// <param name="picture">Asked for by the window only.</param>
public sealed class Scenery(Lazy<SceneryPicture> picture) : Component
{
    public const int MostLights = 18;

    public SceneryPicture Picture => picture.Value;

    /// <summary>The materials of these renderers colour the surfaces from <see cref="PaintSlot.FirstLight"/> on.</summary>
    public List<Renderer> Lights { get; } = [];

    /// <summary>Materials that are shown in place of those of the <see cref="Lights"/>, by name.</summary>
    public Dictionary<string, Material> StandIns { get; } = [];
}
