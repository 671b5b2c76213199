using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;

namespace Zarvel.Engine;

/// <summary>The operating system that the program runs on.</summary>
public enum Platform { Linux, Windows, MacOS }

/// <summary>What the game can know of the machine and the build that it runs on.</summary>
public static partial class Device
{
    internal const string IdFile = "device-id";

    public static Platform Platform =>
        OperatingSystem.IsWindows() ? Platform.Windows : OperatingSystem.IsMacOS() ? Platform.MacOS : Platform.Linux;

    /// <summary>All of the memory, not what is free.</summary>
    public static float MemoryMegabytes => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / (1024f * 1024);

    public static string AppVersion { get; } = typeof(Device).Assembly.GetName().Version!.ToString(3);

    public static IReadOnlyList<string> CommandLine => App.Current.Setup.CommandLine;

    public static bool DevelopmentBuild => App.Current.Setup.DevelopmentBuild;

    public static bool IsDedicatedServer => App.Current.Setup.DedicatedServer;

    /// <summary>The two capitals of the user's country, "US" where the system does not tell.</summary>
    public static string Region { get; } = Country().Match(Locale()) is { Success: true } found ? found.Groups[1].Value : "US";

    /// <summary>Random, and the same for as long as the data folder is kept: it tells nothing of the machine.</summary>
    public static string UniqueId
    {
        get
        {
            if (Files.Exists(IdFile) && Guid.TryParse(Encoding.ASCII.GetString(Files.Read(IdFile)), out var kept))
                return kept.ToString("N");

            var id = Guid.NewGuid().ToString("N");
            Files.Replace(IdFile, Encoding.ASCII.GetBytes(id));
            return id;
        }
    }

    /// <summary>Hands a web address to the browser. Without a window nobody is there to look at it.</summary>
    public static void OpenLink(string url)
    {
        if (!App.Current.Setup.HasWindow)
            return;
        Process.Start(new ProcessStartInfo(url) { UseShellExecute = true })?.Dispose();
    }

    /// <summary>Such as "fr_CA.UTF-8" or "fr-CA". The runtime is built without cultures, so it cannot tell.</summary>
    static unsafe string Locale()
    {
        const int LongestName = 85;
        if (!OperatingSystem.IsWindows())
            return $"{Environment.GetEnvironmentVariable("LC_ALL")} {Environment.GetEnvironmentVariable("LANG")}";

        var name = stackalloc char[LongestName];
        return GetUserDefaultLocaleName(name, LongestName) > 0 ? new string(name) : "";
    }

    [LibraryImport("kernel32")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int capacity);

    [GeneratedRegex("[_-]([A-Z]{2})(?![a-z])")]
    private static partial Regex Country();
}
