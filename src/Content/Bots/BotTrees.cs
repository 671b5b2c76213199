namespace Zarvel.Content;

/// <summary>The bots' behaviour trees, read from their text and offered as resources.</summary>
public static class BotTrees
{
    const string FileName = "bot-trees.txt";

    static readonly Lazy<IReadOnlyDictionary<string, BehaviourTree>> LazyAll = new(() => Read(DataFiles.Text(FileName), FileName));

    public static IReadOnlyDictionary<string, BehaviourTree> All => LazyAll.Value;

    public static void Register()
    {
        foreach (var (name, tree) in All)
            Resources.Add(BotBehaviourTreeMap.ResourcePath(name), () => tree);
    }

    /// <summary>Reads trees that may use all of the bots' tasks, and the layer masks by their names in the data.</summary>
    public static IReadOnlyDictionary<string, BehaviourTree> Read(string text, string source) =>
        BehaviourTree.Read(text, source, new TreeVocabulary(typeof(BotController).Assembly.GetExportedTypes()) { Masks = Values.Mask });
}
