namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>The arithmetic of lines on a grid.</summary>
public static class MyMathf
{
    public static int Sign(int n) => Math.Sign(n);

    public static bool IsInt(float f) => (int)f == f;
}
