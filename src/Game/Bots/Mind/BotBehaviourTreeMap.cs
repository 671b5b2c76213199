namespace Zarvel.Game.Bots;

/// <summary>Which behaviour tree the bots follow in which game mode.</summary>
public sealed record BotBehaviourTreeMap
{
    /// <summary>The tree is named as a resource.</summary>
    public sealed record BehaviourTreeForMode(GameModeType GameModeType, string BehaviorTree);

    public IReadOnlyList<BehaviourTreeForMode> GameModes { get; init; } = [];

    public static string ResourcePath(string tree) => $"Trees/{tree}";

    public BehaviourTree? GetForMode(GameModeType mode)
    {
        var entry = GameModes.FirstOrDefault(entry => entry.GameModeType == mode);
        var tree = entry is null ? null : Resources.Load<BehaviourTree>(ResourcePath(entry.BehaviorTree));
        if (tree is null)
            Log.Info($"AI not defined for {mode}");
        return tree;
    }
}
