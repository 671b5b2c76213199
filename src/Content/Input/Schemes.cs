namespace Zarvel.Content;

/// <summary>Makes a widget belong to some control schemes only. Say so last, when it has all its children.</summary>
public static class Schemes
{
    public static T OnlyForKeys<T>(this T widget) where T : Widget => ShownFor(widget, keys: true);

    public static T OnlyForFingers<T>(this T widget) where T : Widget => ShownFor(widget, keys: false);

    // On the last child, so that all others have been created, and listen, before the widget is hidden.
    static T ShownFor<T>(T widget, bool keys) where T : Widget =>
        widget.Holding(new Widget { new UISchemeVisibility { _target = widget, _forKeys = keys } }.Floating(At.Centre(0, 0)));
}
