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

    public static void Build(Scene scene, Arena arena, ModeParts mode) => Build(scene, mode, Venue.Of(arena, mode));

    public static void Build(Scene scene, ModeParts mode, Venue venue)
    {
        var context = scene.Add(new SceneObject("Context"));
        if (!Device.IsDedicatedServer)
            context.Add(new CommonSceneInstaller());
        context.Add(new GameplayInstaller());
        foreach (var installer in mode.Installers())
            context.Add(installer);

        foreach (var ground in venue.Grounds)
            scene.Add(ground);
        AddRules(scene, mode, venue);
        if (!Device.IsDedicatedServer)
            AddPresentation(scene, mode, venue);
    }

    /// <summary>What the server decides with.</summary>
    static void AddRules(Scene scene, ModeParts mode, Venue venue)
    {
        scene.Add(new GameController());
        scene.Add(new TeamManager());
        scene.Add(venue.Rules);
        scene.Add(MatchCombat.Create());
        scene.Add(MatchEconomy.Create());
        scene.Add(BotServices.Create(mode.BotGuides()));
        scene.Add(new GameModeManager { ModeType = GameMode.Execution });
        scene.Add(new GameStartSequence());
        scene.Add(MatchScoring.Create());
        if (!mode.IsPractice)
            scene.Add(MatchScoring.Reports());
    }

    /// <summary>What a player sees, hears and touches. None of it may be networked, since a dedicated server lacks it.</summary>
    static void AddPresentation(Scene scene, ModeParts mode, Venue venue)
    {
        scene.Add(MatchCombat.Effects());
        scene.Add(MatchCameras.Create());
        scene.Add(ScreenEffects.Create());
        foreach (var fixture in venue.Fixtures)
            scene.Add(fixture);
        scene.Add(CoverHighlights.Create(scene.Roots.First(root => root.Name == ArenaSolids.Name)));
        scene.Add(OpeningFlight.Create());
        scene.Add(GameSounds.Stadium());
        if (!mode.IsPractice)
            AddCareer(scene);
        var end = scene.Add(MatchEnd.Create());
        scene.Add(MatchHud.Create(venue, mode, end.Need<ClientGameEndSequence>()));
    }

    /// <summary>What a match does for the player beyond itself.</summary>
    static void AddCareer(Scene scene)
    {
        scene.Add(new GameplayMissionsReporter());
        scene.Add(new SensitivityTutorialManager());
        scene.Add(MenuTutorials.Shop());
    }
}
