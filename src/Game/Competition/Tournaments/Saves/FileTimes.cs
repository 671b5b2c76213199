namespace Zarvel.Game.Competition;

/// <summary>Checks the numbers under which dates are saved.</summary>
static class FileTimes
{
    static readonly long Latest = new DateTime(9000, 1, 1, 0, 0, 0, DateTimeKind.Utc).ToFileTimeUtc();

    /// <summary>Whether it is a date to which days can still be added.</summary>
    public static bool IsDate(long fileTime) => fileTime >= 0 && fileTime < Latest;
}
