namespace Zarvel.Engine;

/// <summary>All canvases that are shown, and what lies under a pixel of them.</summary>
public static class Canvases
{
    /// <summary>The shown root canvases by order. The list is reused by the next call.</summary>
    public static IReadOnlyList<Canvas> BackToFront()
    {
        var sorted = App.Current.One<Sorted>().Canvases;
        sorted.Clear();
        foreach (var canvas in Scenes.Live<Canvas>())
        {
            if (canvas.Parent != null || canvas is TextureCanvas)
                continue;

            var place = sorted.Count;
            while (place > 0 && sorted[place - 1].Order > canvas.Order)
                place--;

            sorted.Insert(place, canvas);
        }

        return sorted;
    }

    /// <summary>Fills the list with every ray target under the pixel, frontmost first.</summary>
    public static void Raycast(Vector2 pixel, List<Widget> hits)
    {
        hits.Clear();
        var canvases = BackToFront();
        for (var c = canvases.Count - 1; c >= 0; c--)
        {
            var widgets = canvases[c].BackToFront;
            for (var w = widgets.Count - 1; w >= 0; w--)
            {
                if (widgets[w].RayTarget && IsHit(widgets[w], pixel))
                    hits.Add(widgets[w]);
            }
        }
    }

    static bool IsHit(Widget widget, Vector2 pixel)
    {
        if (!widget.Clip.Contains(pixel) || widget.LocalPoint(pixel) is not { } point || !widget.OwnArea.Contains(point))
            return false;

        for (var above = widget; above != null; above = above.Parent)
        {
            if (!above.BlocksRays)
                return false;
        }

        return true;
    }

    sealed class Sorted
    {
        public readonly List<Canvas> Canvases = [];
    }
}
