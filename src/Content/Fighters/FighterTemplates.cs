namespace Zarvel.Content;

/// <summary>
/// The player objects. The order of a fighter's components is behaviour, since they start, step and hear events in it:
/// the team controller first, the movement before whatever reads it, the components initializer last.
/// </summary>
public static class FighterTemplates
{
    public static Template Fighter { get; } = new("Fighter", MakeFighter);

    public static Template Bot { get; } = new("Bot", () => MakeBot(BotMind.AddTo));

    /// <summary>The onboarding yard's bot, who has no mind of his own.</summary>
    public static Template SparringPartner { get; } = new("Sparring Partner", () => MakeBot(rig => rig.Add(new TutorialBotController())));

    /// <summary>For somebody who joins without a team.</summary>
    public static Template Spectator { get; } = new("Spectator", () => MakeSpectator(new Spectator()));

    /// <summary>For a fighter's owner between death and respawn.</summary>
    public static Template LocalSpectator { get; } = new("Local Spectator", () => MakeSpectator(new LocalSpectator()));

    static SceneObject MakeFighter()
    {
        var rig = new FighterRig("Fighter", isBot: false);
        rig.Add(new LocalPlayerInstaller(), new LocalPlayerTeamController { CharacterParent = rig.CharacterParent });
        rig.Add(new PlayerRuntimeIdentity(), new PlayerStateController(), new PlayerInterruptionHandler());
        FighterMovement.AddTo(rig);
        FighterBody.AddTo(rig);
        FighterCombat.AddTo(rig);
        rig.Add(new PlayerStats());
        FighterLoadout.AddTo(rig);
        rig.Add(new ZarvelNetworkIdentity());
        rig.Add(new LocalPlayerManager { LocalSpectatorTemplate = LocalSpectator }, new PlayerComponentsInitializer());
        return rig.Root;
    }

    static SceneObject MakeBot(Action<FighterRig> addMind)
    {
        var rig = new FighterRig("Bot", isBot: true);
        rig.Add(new BotPlayerInstaller(), new BotPlayerTeamController { CharacterParent = rig.CharacterParent });
        rig.Add(new BotRuntimeIdentity(), new PlayerStateController(), new PlayerInterruptionHandler());
        FighterMovement.AddTo(rig);
        FighterBody.AddTo(rig);
        FighterCombat.AddTo(rig);
        rig.Add(new PlayerStats());
        FighterLoadout.AddTo(rig);
        addMind(rig);
        return rig.Root;
    }

    static SceneObject MakeSpectator(Spectator spectator)
    {
        var view = Values.Get<SpectatorView>(nameof(SpectatorCameraController));
        var pivot = new SceneObject("Pivot");
        return new SceneObject(spectator.GetType().Name)
        {
            pivot,
            spectator,
            new SpectatorCameraController
            {
                Container = pivot,
                AnglePerInch = view.AnglePerInch,
                CameraNormalizedMovePerInch = view.CameraNormalizedMovePerInch,
                MaxYLocalPosition = view.MaxYLocalPosition,
                MaxXLocalRotation = view.MaxXLocalRotation,
            },
            new SpectatorInput(),
            new SpectatorOutlinesController(),
            new SpectatorMovementController { Speed = Values.Named<float>("speed", nameof(SpectatorMovementController)) },
            new SpectatorPlayerTracker { WallMask = Values.Named<LayerMask>("WallMask", nameof(TPPSubCameraController)) },
        };
    }

    sealed record SpectatorView
    {
        public required float AnglePerInch { get; init; }
        public required float CameraNormalizedMovePerInch { get; init; }
        public required float MaxYLocalPosition { get; init; }
        public required float MaxXLocalRotation { get; init; }
    }
}
