namespace Zarvel.Engine;

/// <summary>Draws a line round some renderers where they are in view, and their silhouette where they are hidden.</summary>
public sealed class Outline : Component
{
    /// <summary>For the parts in view. Its fill is not drawn.</summary>
    public OutlinePass Seen { get; } = new();

    /// <summary>For the parts behind something else.</summary>
    public OutlinePass Hidden { get; } = new();

    /// <summary>A camera draws it if its <see cref="Camera.OutlineMask"/> has one of these.</summary>
    public LayerMask Layers { get; init; } = LayerMask.All;

    /// <summary>Makes every renderer on this object and below it a part of this outline.</summary>
    public void TakeRenderers()
    {
        foreach (var renderer in SceneObject.GetAll<Renderer>(In.Children, inactive: true))
            renderer.Outline = this;
    }
}
