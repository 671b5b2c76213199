namespace Zarvel.Engine;

/// <summary>The small words with which a screen is written as one expression.</summary>
public static class Authoring
{
    /// <summary>Names a part for the behaviour that needs it.</summary>
    public static T As<T>(this T part, out T named) where T : Component => named = part;

    public static T Named<T>(this T widget, string name) where T : Widget => widget.With(w => w.SceneObject.Name = name);

    public static T Placed<T>(this T widget, At at) where T : Widget => widget.With(w => w.Place(at));

    public static T Sized<T>(this T widget, float w = At.Auto, float h = At.Auto) where T : Widget =>
        widget.With(it => it.Size = new(w, h));

    public static T Grown<T>(this T widget, float share = 1) where T : Widget => widget.With(w => w.Grow = share);

    public static T Hidden<T>(this T widget) where T : Widget => widget.With(w => w.Active = false);

    /// <summary>Takes it out of its parent's row, column or grid and places it by anchors.</summary>
    public static T Floating<T>(this T widget, At at) where T : Widget => widget.Placed(at).With(w => w.IgnoresLayout = true);

    /// <summary>Sets what the constructor does not, where braces are taken by the children.</summary>
    public static T With<T>(this T widget, Action<T> set) where T : Widget
    {
        set(widget);
        return widget;
    }

    /// <summary>Adds children and behaviours to a widget that a function made.</summary>
    public static T Holding<T>(this T widget, params Component[] parts) where T : Widget => widget.With(w => w.Add(parts));
}
