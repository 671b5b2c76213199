using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>The logo's slanted zones on ink: ours, the one that is fought for, and theirs.</summary>
static class WindowIcon
{
    const int Size = 64;
    const int Margin = 12;
    const int ZoneWidth = 14;
    const int ZonePitch = 17;

    public static void Set()
    {
        var icon = Raylib.GenImageColor(Size, Size, Paint(Theme.Ink8));
        Colour[] zones = [Theme.Blue, Theme.Volt, Theme.Red];
        foreach (var (index, colour) in zones.Index())
        {
            for (var y = Margin; y < Size - Margin; y++)
                Raylib.ImageDrawRectangle(ref icon, Margin + index * ZonePitch - (y - Margin) / 5, y, ZoneWidth, 1, Paint(colour));
        }

        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    static Color Paint(Colour colour) => new(colour.R, colour.G, colour.B);
}
