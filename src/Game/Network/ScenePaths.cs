namespace Zarvel.Game.Network;

/// <summary>The scenes that code loads by name; arenas and summaries are named in <see cref="ScenesSO"/>.</summary>
public static class ScenePaths
{
    public const string ClientInit = "Scenes/ClientInit";
    public const string Client = "Scenes/Client";
    public const string ClientLoading = "Scenes/ClientLoading";
    public const string Matchmaking = "Scenes/Matchmaking";
    public const string GameLaunchLoading = "Scenes/GameLaunchLoading";
    public const string SummaryLoading = "Scenes/SummaryLoading";
    public const string HeroesListRoom = "Scenes/Heroes List Room";
}
