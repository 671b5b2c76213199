namespace Zarvel.Game.Tests;

/// <summary>A match of two against two in its attack, whose bots stand idle until a test gives one a tree.</summary>
sealed class BotYard : TestMatch
{
    public BotYard(int team = 1, Action? before = null)
        : base(Plan with { Team = team, BeforeStart = _ => before?.Invoke() })
    {
        RunUntil(GamePhase.Attack);
        var bots = Scenes.FindAll<BotPlayerTeamController>();
        bots.ForEach(bot => bot.SceneObject.Need<TreeRunner>().Tree = null);
        Ally = bots.Single(bot => bot.TeamId == team);
        Enemy = bots.First(bot => bot.TeamId != team);
    }

    static MatchPlan Plan => new() { FightersATeam = 2, Settings = Quick with { WarmUpTime = 4 } };

    public PlayerTeamController Ally { get; }

    public PlayerTeamController Enemy { get; }

    /// <summary>Gives the bot a tree of one node, which may use the variables Zone and Spot.</summary>
    public static TreeRunner Order(PlayerTeamController bot, string node)
    {
        var runner = bot.SceneObject.Need<TreeRunner>();
        runner.Tree = BotTrees.Read($"variable object Zone\nvariable vector3 Spot\ntree Test\n {node}", "test")["Test"];
        runner.Set<SceneObject?>("Zone", null);
        return runner;
    }

    public static void Put(PlayerTeamController fighter, Vector3 position) =>
        fighter.SceneObject.Need<PlayerMovementController>().Teleport(NavMeshPathfinding.SamplePosition(position));
}
