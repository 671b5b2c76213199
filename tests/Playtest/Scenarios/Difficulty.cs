namespace Zarvel.Playtest;

/// <summary>Lets the easiest and the hardest bot kill a player who does nothing, and compares how long they take.</summary>
sealed class Difficulty : Scenario
{
    const float LeastRatio = 3;

    /// <summary>A poor shot with a slow gun may never outdo the player's healing; his duel counts as this long.</summary>
    const float LongestDuelSeconds = 60;

    public override string Name => "difficulty";

    public override string Summary => "seconds in which the easiest and the hardest bot kill a passive player [--duels 20]";

    public override void Play(Trial trial)
    {
        var easiest = MeanSecondsToKill(trial, 0);
        var hardest = MeanSecondsToKill(trial, ^1);
        trial.Figure("easiestSeconds", easiest);
        trial.Figure("hardestSeconds", hardest);
        trial.Figure("ratio", easiest / hardest);
        trial.Expect(easiest >= LeastRatio * hardest, $"the easiest bot takes {LeastRatio} times as long as the hardest");
    }

    static float MeanSecondsToKill(Trial trial, Index preset) =>
        Enumerable.Range(trial.Seed, trial.Number("--duels", 20)).Average(seed => SecondsToKill(trial, seed, preset));

    /// <summary>From the moment the bot first takes aim; its walk down the arena would be the same at any skill.</summary>
    static float SecondsToKill(Trial trial, int seed, Index preset)
    {
        var arena = Arena.All[seed % Arena.All.Count].Name;
        var plan = new MatchPlan { Arena = arena, FightersATeam = 1, Settings = TestMatch.Quick with { WarmUpTime = 4 } };
        using var match = new TestMatch(plan, seed, trial.Watch);
        match.RunUntil(GamePhase.Attack);

        var bot = Scenes.Find<BotPlayerShootingController>()!;
        bot.SceneObject.Need<BotParameters>().SkillPreset = match.Get<BotsDifficultySettingsSO>().SkillPresets[preset];
        match.Player.SceneObject.Need<PlayerMovementController>().Teleport(OpenGround());

        match.RunUntil(() => bot.Aiming, seconds: 60);
        var aimed = Time.Now;
        match.RunUntil(() => !match.Player.Vitals.IsAlive || Time.Now - aimed >= LongestDuelSeconds, 2 * LongestDuelSeconds);
        var weapon = bot.Get<PlayerWeaponController>()!.CurrentSettings!.Weapon;
        Trial.Progress($"seed {seed}, preset {preset}: {Time.Now - aimed:0.0} s with {weapon}");
        return Time.Now - aimed;
    }

    /// <summary>A place near the arena's middle without a cover to duck behind.</summary>
    static Vector3 OpenGround()
    {
        const float clearance = 1.2f;
        var covers = Values.Mask("PlayerStance._wallRaycastMask");
        return Enumerable.Range(0, 1000)
            .Select(_ => (App.Current.Random.InsideUnitCircle * 8).OnFloor)
            .First(spot => !Physics.Touches(spot + Vector3.Up * 0.5f, clearance, covers));
    }
}
