namespace Zarvel.Content;

/// <summary>The scene of a match in one arena and mode. Components hear events and step in the order in which they are added.</summary>
public static class MatchScene
{
    public static void Register()
    {
        foreach (var arena in Arena.All)
        {
            foreach (var (mode, path) in arena.Scenes)
                Scenes.Register(path, scene => Build(scene, arena, ModeParts.Named(mode)));
        }
    }

    public static void Build(Scene scene, Arena arena, ModeParts mode)
    {
        var context = scene.Add(new SceneObject("Context") { new CommonSceneInstaller(), new GameplayInstaller() });
        foreach (var installer in mode.Installers())
            context.Add(installer);

        AddArena(scene, arena);
        AddRules(scene, arena, mode);
        AddPresentation(scene, arena, mode);
    }

    static void AddArena(Scene scene, Arena arena)
    {
        scene.Add(ArenaSolids.Create(arena));
        scene.Add(ArenaLook.Create(arena));
        scene.Add(ArenaGround.Create(arena));
    }

    /// <summary>What the server decides with.</summary>
    static void AddRules(Scene scene, Arena arena, ModeParts mode)
    {
        scene.Add(new GameController());
        scene.Add(new TeamManager());
        scene.Add(mode.Rules(arena));
        scene.Add(MatchCombat.Create());
        scene.Add(MatchEconomy.Create());
        scene.Add(BotServices.Create(mode.BotGuides()));
        scene.Add(new GameModeManager { ModeType = GameMode.Execution });
        scene.Add(new GameStartSequence());
        scene.Add(MatchScoring.Create());
    }

    /// <summary>What a player sees, hears and touches.</summary>
    static void AddPresentation(Scene scene, Arena arena, ModeParts mode)
    {
        scene.Add(MatchCameras.Create());
        scene.Add(ScreenEffects.Create());
        scene.Add(mode.Fixtures(arena));
        scene.Add(CoverHighlights.Create(scene.Roots.First(root => root.Name == ArenaSolids.Name)));
        scene.Add(ArenaScreens.Create(arena));
        scene.Add(OpeningFlight.Create());
        scene.Add(GameSounds.Stadium());
        scene.Add(new GameplayMissionsReporter());
        var end = scene.Add(MatchEnd.Create());
        scene.Add(MatchHud.Create(arena, mode, end.Need<ClientGameEndSequence>()));
    }
}
