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

    sealed class Wishes
    {
        public int Level { get; set; } = 1;
    }
}
