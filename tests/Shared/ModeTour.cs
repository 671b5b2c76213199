/*
 * Drives a match through a fixed sequence of HUD situations and hands control back at each one.
 * Stations() is a lazy iterator: the match advances only while the caller asks for the next name,
 * so the scene stands as described for as long as the caller holds that name. After the shared
 * opening, the type of Rules picks the ball route or the pillar route. Both place the player with
 * Visit and halt the bots with StopBots. Each station builds on the state left by the one before,
 * so they have to be taken in order.
 */
namespace Zarvel.Testing;

/// <summary>A match of the ball or a pillar mode whose player is led through what the HUD shows only there.</summary>
public sealed class ModeTour(string mode, int team = 1, int seed = 1, Func<AppSetup, AppSetup>? change = null)
    : TestMatch(MatchPlan.Of(mode) with { Team = team }, seed, change)
{
    /// <summary>Towards the enemy's end.</summary>
    Vector3 Ahead => Player.Team.Pick(Vector3.Forward, Vector3.Back, default);

    IEnumerable<PlayerTeamController> Bots => Rules.TeamPlayers.Where(player => player.IsBot);

    /// <summary>Stops at each station, and tells its name.</summary>
    public IEnumerable<string> Stations()
    {
        // These waits run on match time, so the name is handed out only after 4.9 seconds of it
        // have passed.
        Run(4.9f);
        yield return "introduction";

        RunUntil(() => Rules.RoundInProgress);
        Run(1);
        if (Get<ActivityManager>().HasActivity())
            Tap("Escape");
        Run(0.5f);
        yield return "start";

        foreach (var station in Rules is BallModeManager ? WithTheBall() : AtThePillars())
            yield return station;
    }

    IEnumerable<string> WithTheBall()
    {
        var (balls, ball) = (Get<BallManager>(), Get<BallManager>().Ball);
        RunUntil(GamePhase.Attack);
        StopBots();
        RunUntil(() => Scenes.Find<UIAttackMessege>(inactive: false) is null);
        Visit(ball.Position - Ahead * 3 + Vector3.Right);
        yield return "loose";

        // The bots were halted above, so the enemy carrier gets no orders from its AI while this
        // station is shown. First throws if the enemy team has no bot.
        balls.Equip(Bots.First(Player.IsEnemy).SceneObject.Need<PlayerBallController>());
        Run(0.4f);
        yield return "defend";

        balls.Equip(Player.SceneObject.Need<PlayerBallController>());
        // Multiplying by Ahead.Z mirrors the sideways offset along with the direction: x is -4
        // when Ahead.Z is 1, and 4 when it is -1, so both teams stand at the same place as seen
        // from their own end.
        Visit(Ahead * 20 + Vector3.Right * -4 * Ahead.Z, seconds: 0.8f);
        yield return "carrying";

        Visit(Ahead * 30);
        yield return "goal";
    }

    IEnumerable<string> AtThePillars()
    {
        var pillars = Scenes.FindAll<PillarBase>();
        // Integer division picks the middle entry in the order of the search: index 1 of three
        // pillars, index 0 of a single one.
        var middle = pillars[pillars.Count / 2];
        RunUntil(() => middle.CountsFighters);
        StopBots();
        Visit(-Ahead * (Rules is TerritoryLimitedZoneModeManager ? 16.5f : 6) + Vector3.Right * 4 * Ahead.Z);
        yield return "approach";

        Visit(-Ahead * 2.2f, seconds: 2.5f);
        yield return "capturing";

        RunUntil(() => middle.Ownership == Player.Team);
        Run(6);
        Visit(Ahead * (Rules is TerritoryLimitedZoneModeManager ? 8 : 19) + Vector3.Left * 4 * Ahead.Z);
        yield return "taken";

        if (Rules is TerritoryLimitedZoneModeManager limited)
        {
            RunUntil(() => limited.Phase == GamePhase.Interlude, seconds: 120);
            Run(1);
            yield return "interlude";
        }

        while (Rules.GameInProgress)
        {
            // MinBy gives null when no pillar is left to take, and the player then stays where he
            // is.
            var next = pillars.Where(pillar => pillar.CountsFighters && pillar.Ownership != Player.Team).MinBy(DistanceTo);
            if (Rules.RoundInProgress && next is not null)
                Player.Respawn(next.SceneObject.Position - Ahead * 2, new(0, Ahead.Yaw, 0));
            // Read before the second is run, so that the pass in which a round ends is told from
            // later passes between rounds. The round that also ends the game gives no "round-end",
            // and the loop leaves for "game-end".
            var fought = Rules.RoundInProgress;
            Run(1);
            StopBots();
            if (fought && Rules is { RoundInProgress: false, GameInProgress: true })
                yield return "round-end";
        }

        Run(0.5f);
        yield return "game-end";

        float DistanceTo(PillarBase pillar) => Vector3.Distance(pillar.SceneObject.Position, Player.SceneObject.Position);
    }

    void StopBots()
    {
        foreach (var bot in Bots)
            bot.SceneObject.Need<BotController>().SetAIActive(false);
    }

    void Visit(Vector3 place, float seconds = 1)
    {
        // Falls back to the requested place itself if no walkable point is found for it.
        Player.Respawn(Navigation.Nearest(place, 5, out var free) ? free : place, new(0, Ahead.Yaw, 0));
        Run(seconds);
    }
}
