namespace Zarvel.Content;

/// <summary>Binds settings assets from the Data folder.</summary>
public static class ValueBindings
{
    /// <summary>The asset under the type's own key, or the one of that name below it. It is read when first asked for.</summary>
    public static void BindValues<T>(this Context context, string? name = null, string? id = null) where T : class =>
        context.Bind<T>(id).ToMethod(_ => name is null ? Values.Get<T>() : Values.Named<T>(name));

    /// <summary>A perk's settings, from the one list of perks.</summary>
    public static void BindPerk<T>(this Context context) where T : PerkSO =>
        context.Bind<T>().ToMethod(_ => Values.Get<PerkManagerSO>().Of<T>());
}
