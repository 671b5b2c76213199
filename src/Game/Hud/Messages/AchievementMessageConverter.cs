namespace Zarvel.Game.Hud;

/// <summary>Puts names into the words of a message.</summary>
public static class AchievementMessageConverter
{
    /// <summary>A tag whose name is not given stays as it is.</summary>
    public static string ConvertPlayerTags(string? playerName, string? enemyName, string message) =>
        message.Replace("{player}", playerName ?? "{player}").Replace("{enemy}", enemyName ?? "{enemy}");
}
