namespace Zarvel.Content;

/// <summary>The scene of a match, one for each arena. Components hear events and step in the order in which they are added here.</summary>
public static class MatchScene
{
    public static void Register()
    {
        foreach (var arena in Arena.All)
        {
            // The ball mode is not built yet: its scenes are played as plain yards.
            foreach (var path in arena.Scenes.Values)
                Scenes.Register(path, scene => Build(scene, arena));
        }
    }

    public static void Build(Scene scene, Arena arena, YardModeSettingsSO? settings = null)
    {
        scene.Add(new SceneObject("Context") { new CommonSceneInstaller(), new GameplayInstaller(), new YardModeInstaller() });
        AddArena(scene, arena);
        AddRules(scene, arena, settings ?? Values.Named<YardModeSettingsSO>("Yard"));
        AddPresentation(scene, arena);
    }

    static void AddArena(Scene scene, Arena arena)
    {
        scene.Add(ArenaSolids.Create(arena));
        scene.Add(ArenaLook.Create(arena));
        scene.Add(ArenaGround.Create(arena));
    }

    /// <summary>What the server decides with.</summary>
    static void AddRules(Scene scene, Arena arena, YardModeSettingsSO settings)
    {
        scene.Add(new GameController());
        scene.Add(new TeamManager());
        scene.Add(YardLine.Create(arena, settings));
        scene.Add(MatchCombat.Create());
        scene.Add(MatchEconomy.Create());
        scene.Add(BotServices.Create());
        scene.Add(new GameModeManager { ModeType = GameMode.Execution });
        scene.Add(new GameStartSequence());
        scene.Add(MatchScoring.Create());
    }

    /// <summary>What a player sees, hears and touches.</summary>
    static void AddPresentation(Scene scene, Arena arena)
    {
        scene.Add(MatchCameras.Create());
        scene.Add(YardFixtures.Create(arena));
        scene.Add(OpeningFlight.Create());
        scene.Add(GameSounds.Stadium());
        scene.Add(new GameplayMissionsReporter());
        var end = scene.Add(MatchEnd.Create());
        scene.Add(MatchHud.Create(end.Need<ClientGameEndSequence>()));
    }
}
