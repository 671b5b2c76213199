namespace Zarvel.Game.Core;

/// <summary>What lists lack.</summary>
public static class ListUtils
{
    public static void Shuffle<T>(this IList<T> list) => App.Current.Random.Shuffle(list);

    /// <summary>The position of the first equal item, or -1.</summary>
    public static int PositionOf<T>(this IReadOnlyList<T> list, T item)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (EqualityComparer<T>.Default.Equals(list[i], item))
                return i;
        }
        return -1;
    }
}
