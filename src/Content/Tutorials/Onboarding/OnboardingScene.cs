namespace Zarvel.Content;

/// <summary>The onboarding yard: a match of one player in a lane of stations, led by its tutorial.</summary>
public static class OnboardingScene
{
    public static void Register()
    {
        Scenes.Register(Values.Get<ScenesSO>().Onboarding, Build);
        Resources.Add(YardIntro.Template);
    }

    static void Build(Scene scene)
    {
        var room = Room.Named("onboarding");
        var script = Values.Get<YardScript>(YardScript.Key);
        var grounds = new YardGrounds(room);
        var mode = new OnboardingParts();
        MatchScene.Build(scene, mode, grounds.Venue(mode.Settings));

        ShutTheShop(scene.Find<UIShopButtonOpenClose>()!);

        var props = grounds.Props(script.TargetLife);
        var buttonless = new YardCourse(script, room, grounds, buttonless: true).Create();
        var classic = new YardCourse(script, room, grounds, buttonless: false).Create();
        scene.Add(new SceneObject("Tutorial")
        {
            new TutorialManager
            {
                _buttonlessNavigationSegment = buttonless, _classicNavigationSegment = classic, _vitalsAndWeaponPanel = "Weapons",
            },
            new TutorialRespawner { _starts = [.. room.Stations.Select(station => station.Start)] },
            new SceneObject("Hand-Over") { new TutorialFakeGameStarter() },
            props,
            buttonless,
            classic,
        });
    }

    // Its button offers itself whenever no round is being fought, which here is always.
    static void ShutTheShop(UIShopButtonOpenClose opener)
    {
        var group = opener.SceneObject.Need<Widget>();
        (opener.Enabled, group.Alpha, group.BlocksRays) = (false, 0, false);
    }
}

/// <summary>A yard without points, rounds or opponents, which counts for nothing in the player's career.</summary>
sealed record OnboardingParts : YardParts
{
    public override bool IsPractice => true;

    public override IEnumerable<Installer> Installers() => [new OnboardingCoreInstaller()];

    public override IEnumerable<Component> BotGuides() => [];

    /// <summary>The row of zones stands where a match has its points, and shows how far the player has come.</summary>
    public override Widget Score()
    {
        var zones = HudZones.Create(out _);
        var middle = new Column(pad: (0, 20)) { zones };
        var timer = HudScore.Middle(HudScore.Clocks().As(out var clocks), out var overtime).Hidden();
        return HudScore.Frame(middle, clocks, overtime, timer).Holding(
            HudEnergy.Create(),
            new UIYardInfoTutorialController { _zoneInfoController = zones.SceneObject.Need<UIYardZoneInfoController>() });
    }

    public override Widget RoundEnd() => MatchHud.Group("Round End");

    public override Widget? RoundSummary() => null;
}
