/*
 * Puts a screen at each fitting of an arena whose kind is TVScreen, all under one object that
 * carries the TVScreenManager. A screen draws its panel, picture and two texts on a TextureCanvas,
 * and a flat mesh before the casing shows that canvas through its material. The widgets are handed
 * to a TVScreenAchievement, which holds them for whoever fills in the name, deed and avatar.
 */
namespace Zarvel.Content;

/// <summary>The screens along an arena's sides, which tell the crowd who has just done what.</summary>
static class ArenaScreens
{
    const string KindName = "TVScreen";
    const float UnitsAMetre = 140;

    /// <summary>What the casing leaves of a screen's width and height, and how far the picture stands before the emblem on it.</summary>
    static readonly Vector3 Casing = new(0.24f, 0.4f, 0.11f);

    public static SceneObject Create(Arena arena)
    {
        var screens = new SceneObject("Screens") { new TVScreenManager() };
        // The picture is built on the negative Z side, so the half turn brings it round to the
        // fitting's positive Z side.
        foreach (var fitting in arena.Fittings.Where(fitting => fitting.Kind.Name == KindName))
            screens.Add(Screen(fitting)).Pose = new(fitting.Box.At, fitting.Box.Turn + 180);
        return screens;
    }

    static SceneObject Screen(Fitting fitting)
    {
        // A fitting 4 wide and 2 high leaves a picture of 3.76 by 1.6, so the canvas measures
        // about 526 by 224 units. Mesh and canvas both take this size, which keeps the picture
        // from being stretched.
        var size = (fitting.Size - Casing).XY;
        var middle = new Vector3(0, fitting.Size.Y / 2 + 0.06f, -fitting.Size.Z / 2 - Casing.Z);
        var canvas = new TextureCanvas(KindName, size * UnitsAMetre)
        {
            new Panel(new Look(Theme.Ink6, Theme.Ink9).Edge(Theme.Volt, 5), At.Fill()),
            new Picture(null, At.Left(10, 170, 170)).As(out var avatar),
            Shadowed(Theme.Score.Sized(60), At.TopLeft(184, 26, 298, 70), wrap: false, out var name, out var nameShadow),
            Shadowed(Theme.H1.Sized(50).Coloured(Theme.Volt), At.TopLeft(184, 96, 298, 120), wrap: true, out var deed, out var deedShadow),
        };
        var screen = new SceneObject(KindName)
        {
            canvas,
            new Renderer
            {
                Mesh = new(mesh => mesh.Sheet(middle, Vector3.Right * size.X / 2, Vector3.Up * size.Y / 2, Vector3.Back)),
                Material = new() { Surface = Surface.Display, Shows = canvas },
            },
            new TVScreenAchievement
            {
                _playerName = name, _playerNameShadow = nameShadow, _achievement = deed, _achievementShadow = deedShadow, _avatar = avatar,
            },
        };
        // A screen starts inactive and stays unseen until something activates it.
        screen.Active = false;
        return screen;
    }

    /// <summary>
    /// The shadow is added first so that the text is drawn over it. They are separate labels with
    /// the same style, wrapping and shrinking, so both must be given the same words to stay
    /// aligned.
    /// </summary>
    static Widget Shadowed(TextStyle style, At at, bool wrap, out Label text, out Label shadow) => new(at)
    {
        new Label(style.Coloured(Colour.Black), at: At.Fill(4, 4, -4, -4), wrap: wrap) { ShrinksTo = 0.5f, Ellipsis = true }.As(out shadow),
        new Label(style, at: At.Fill(), wrap: wrap) { ShrinksTo = 0.5f, Ellipsis = true }.As(out text),
    };
}
