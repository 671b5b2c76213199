namespace Zarvel.Game.Player;

/// <summary>Finds the animator controllers that weapons and grenades name in their settings.</summary>
public static class AnimatorControllers
{
    public const string Folder = "Animators/";

    public static AnimatorController? Named(string? name) =>
        string.IsNullOrEmpty(name) ? null : Resources.Load<AnimatorController>(Folder + name);
}
