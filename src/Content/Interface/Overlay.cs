namespace Zarvel.Content;

/// <summary>A screen of the stack without a frame: anchored parts over whatever lies below, which stays visible and clickable.</summary>
public class Overlay : Canvas
{
    public Overlay(bool closeOnBack = true, bool translucent = true) : base("Screen") =>
        SceneObject.Add(Activity = new Activity { _isTranslucent = translucent, CloseOnBack = closeOnBack });

    public Activity Activity { get; }

    /// <summary>Where a frame puts the widgets in its braces; behaviours always go onto the root.</summary>
    protected Widget? Body { get; init; }

    public override void Add(Component part) => (part is Widget && Body != null ? Body.SceneObject : SceneObject).Add(part);
}
