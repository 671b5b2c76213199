/*
 * Caches the one component of type T in the app's shared state and searches the loaded scenes only
 * when that cache is empty or its object is doomed. One match is adopted, while none or several
 * lead to a new component in the active scene.
 */
namespace Zarvel.Game.Core;

/// <summary>A component of which the loaded scenes hold one; it is found or made when first asked for.</summary>
public abstract class Singleton<T> : Component where T : Component, new()
{
    public static T Instance
    {
        get
        {
            var holder = App.Current.One<Holder>();
            return holder.Value is { SceneObject.IsDoomed: false } known ? known : holder.Value = FindOrMake();
        }
        set => App.Current.One<Holder>().Value = value;
    }

    static T FindOrMake()
    {
        var found = Scenes.FindAll<T>();
        if (found is [var only])
        {
            only.SceneObject.Name = typeof(T).Name;
            return only;
        }

        if (found.Count > 1)
            Log.Error($"Class {typeof(T).Name} exists multiple times in violation of singleton pattern. Destroying all copies");
        // Keeps none of several copies: with two found, both are destroyed and a third is made.
        foreach (var copy in found)
            copy.SceneObject.Destroy();
        return Scenes.Active.Add(new T());
    }

    sealed class Holder
    {
        public T? Value { get; set; }
    }
}
