namespace Zarvel.Engine;

/// <summary>How finely the game wishes to be drawn. What a level switches is the window's business.</summary>
public static class Quality
{
    public static IReadOnlyList<string> Names { get; } = ["Low", "Medium", "High"];

    /// <summary>An index into <see cref="Names"/>.</summary>
    public static int Level
    {
        get => App.Current.One<Wishes>().Level;
        set => App.Current.One<Wishes>().Level = Math.Clamp(value, 0, Names.Count - 1);
    }

    public static string Name => Names[Level];

    /// <summary>Below 100 the scene is drawn that much coarser than its level says, and stretched over the window.</summary>
    public static int ResolutionPercent
    {
        get => App.Current.One<Wishes>().ResolutionPercent;
        set => App.Current.One<Wishes>().ResolutionPercent = Math.Clamp(value, 10, 100);
    }

    sealed class Wishes
    {
        public int Level { get; set; } = 1;
        public int ResolutionPercent { get; set; } = 100;
    }
}
