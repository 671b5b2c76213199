namespace Zarvel.Game.Input;

/// <summary>Tells what part of the interface lies under a screen position.</summary>
public static class TouchUtilities
{
    public static bool IsPositionOverUIObject(Vector2 screenPosition) => HitsAt(screenPosition).Count > 0;

    /// <summary>Whether the target is there with nothing above it but other objects of that layer.</summary>
    public static bool Raycast(Vector2 screenPosition, SceneObject target, int layer)
    {
        foreach (var hit in HitsAt(screenPosition))
        {
            if (hit.SceneObject.Layer != layer)
                return false;
            if (hit.SceneObject == target)
                return true;
        }

        return false;
    }

    /// <summary>Whether the target is the topmost object there, apart from the ignored ones and their children.</summary>
    public static bool RaycastFirst(Vector2 screenPosition, SceneObject target, params ReadOnlySpan<SceneObject> ignoredObjects)
    {
        foreach (var hit in HitsAt(screenPosition))
        {
            if (!IsWithinAny(hit.SceneObject, ignoredObjects))
                return hit.SceneObject == target;
        }

        return false;
    }

    static bool IsWithinAny(SceneObject hit, ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots)
        {
            if (hit.IsOrIsBelow(root))
                return true;
        }

        return false;
    }

    // Every panel and detector asks about the same finger in the same frame.
    static List<Widget> HitsAt(Vector2 screenPosition)
    {
        var last = App.Current.One<LastCast>();
        if (last.Question != (Time.Frame, screenPosition))
        {
            last.Question = (Time.Frame, screenPosition);
            Canvases.Raycast(screenPosition, last.Hits);
        }

        return last.Hits;
    }

    sealed class LastCast
    {
        public (int Frame, Vector2 Position)? Question { get; set; }
        public List<Widget> Hits { get; } = [];
    }
}
