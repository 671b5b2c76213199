namespace Zarvel.Game.Progression;

/// <summary>The icons and preview models that missions name. One that is missing is none.</summary>
public static class MissionResourceUtils
{
    public const string IconFolder = "UI/Missions/Icons/";
    public const string PreviewFolder = "UI/Missions/Previews/";

    public static Sprite? LoadIcon(string resName) => Resources.Load<Sprite>(IconFolder + resName);

    public static Template? LoadPreview(string resName) => Resources.Load<Template>(PreviewFolder + resName);
}
