namespace Zarvel.Game.Core;

/// <summary>Finds the view of an arena that stands behind the matchmaking screen.</summary>
public static class ScenePreviewImageLoader
{
    public const string DirectoryName = "UI/ScenePreview/";
    public const string DefaultImageName = "Map - Short 8";

    public static Template? FromResources(string scenePath) =>
        Resources.Load<Template>(DirectoryName + Path.GetFileNameWithoutExtension(scenePath))
        ?? Resources.Load<Template>(DirectoryName + DefaultImageName);
}
