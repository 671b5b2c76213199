namespace Zarvel.Game.Core;

/// <summary>The days' names, from 0 for Sunday round and round.</summary>
public static class DaysOfTheWeek
{
    static readonly string[] Names = ["Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"];

    public static string GetName(int dayOfWeek) => Names[(dayOfWeek % 7 + 7) % 7];
}
