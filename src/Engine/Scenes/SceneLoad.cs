namespace Zarvel.Engine;

/// <summary>Whether a loaded scene takes the place of the others or joins them.</summary>
public enum LoadMode { Replace, Add }

/// <summary>A scene change that was asked for and happens at the beginning of a later frame.</summary>
public sealed class SceneLoad : IPending
{
    const float ReadyProgress = 0.9f;

    internal SceneLoad(string path) => Path = path;

    public string Path { get; }

    /// <summary>While set, the scene stays ready and the old ones go on.</summary>
    public bool Hold { get; set; }

    /// <summary>0 when just asked for, 0.9 when ready, 1 when done.</summary>
    public float Progress { get; private set; }

    public bool IsDone => Progress == 1;

    public event Action? Done;

    /// <summary>None for an unload.</summary>
    internal LoadMode? Mode { get; init; }

    internal Action? Change { get; init; }

    /// <summary>Whether the change has now been made.</summary>
    internal bool TryApply()
    {
        Progress = ReadyProgress;
        if (Hold)
            return false;

        Log.Guard(Change, Path);
        Progress = 1;
        Log.Guard(Done, Path);
        return true;
    }
}
