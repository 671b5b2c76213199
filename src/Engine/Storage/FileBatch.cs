using System.Text;

namespace Zarvel.Engine;

/// <summary>
/// The files of one save as a single file, which lies in the data folder while they are written. A start that finds it finishes them.
/// </summary>
static class FileBatch
{
    public const string Name = "unfinished-saves";

    /// <summary>In bytes. Disks take some 255, and every file is first written under a longer name.</summary>
    const int LongestName = 200;

    public static string Place => Files.Whole(Name);

    /// <summary>By whole path; the batch names them as seen from the data folder, which may have moved by the next start.</summary>
    public static byte[] Pack(Dictionary<string, byte[]> files) =>
        Records.Write(files.ToDictionary(file => Path.GetRelativePath(Files.Folder, file.Key), file => file.Value));

    /// <summary>What a program that died has left; nothing if it finished.</summary>
    public static Dictionary<string, byte[]> Load()
    {
        if (Device.IsDedicatedServer || !Path.Exists(Place))
            return [];

        try
        {
            var files = Records.Read<Dictionary<string, byte[]>>(Files.ReadFromDisk(Place)) ?? [];
            return files.ToDictionary(file => InFolder(file.Key), file => file.Value);
        }
        catch (Exception error) when (Files.IsUnreadable(error) || error is ArgumentException)
        {
            // An argument is wrong if no file can have such a name, or if two names mean one file.
            Files.MoveAside(Place, error);
            return [];
        }
    }

    /// <summary>A data folder that somebody else has made must not write anywhere else.</summary>
    static string InFolder(string name)
    {
        var whole = Files.Whole(name);
        var fromFolder = Path.GetRelativePath(Files.Folder, whole);
        return fromFolder.StartsWith("..") || Path.IsPathRooted(fromFolder) || Directory.Exists(whole) || !CanHold(fromFolder)
            ? throw new InvalidDataException($"it holds {whole}, which is no file of this folder")
            : whole;
    }

    /// <summary>Whether a file can have that path, by folders of this one alone: a link among them may lead anywhere.</summary>
    static bool CanHold(string path)
    {
        for (var above = path; above.Length > 0; above = Path.GetDirectoryName(above)!)
        {
            var place = Files.Whole(above);
            if (Encoding.UTF8.GetByteCount(Path.GetFileName(above)) > LongestName)
                return false;
            if (above != path && (File.Exists(place) || new DirectoryInfo(place).LinkTarget is not null))
                return false;
        }

        return true;
    }
}
