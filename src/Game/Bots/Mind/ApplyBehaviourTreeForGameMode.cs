namespace Zarvel.Game.Bots;

/// <summary>Gives a bot the behaviour tree of the match's mode; without one it keeps that of its template.</summary>
public sealed class ApplyBehaviourTreeForGameMode : NetworkComponent
{
    public required BotBehaviourTreeMap BotBehaviourTreeMap { private get; init; }

    [Inject] readonly GameModeBase _gameModeBase = null!;

    protected override void OnStartServer() => SetBehaviourTree();

    void SetBehaviourTree()
    {
        if (BotBehaviourTreeMap.GetForMode(_gameModeBase.GameModeType) is { } tree)
            SceneObject.Need<TreeRunner>().Tree = tree;
    }
}
