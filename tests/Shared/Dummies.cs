namespace Zarvel.Testing;

/// <summary>Fighters who do nothing by themselves.</summary>
public static class Dummies
{
    /// <summary>A bot without a mind, which enters the match with the next frames.</summary>
    public static PlayerTeamController SpawnIdleBot(this TestMatch match, int team)
    {
        var spawned = new EventLog<ServerBotSpawnedEvent>();
        match.Get<BotsManager>().DebugSpawnBot(team, random: false);
        UnRegister(spawned);
        var bot = spawned.Single().BotController;
        var mind = bot.SceneObject.Need<BotController>();
        UnRegister(mind);
        mind.SetAIActive(false);
        bot.SceneObject.Need<BotVisionSense>(In.Children).Enabled = false;
        return bot;
    }

    /// <summary>An idle bot at a place, with 100 health and 50 armour.</summary>
    public static PlayerTeamController SpawnDummy(this TestMatch match, Vector3 place, float yaw, int team)
    {
        var bot = match.SpawnIdleBot(team);
        match.RunUntil(() => bot is { CharacterSpawned: true, State: PlayerTeamController.PlayerState.Alive });
        match.Step(2);

        bot.SceneObject.Need<PlayerMovementController>().Teleport(place);
        bot.SceneObject.Need<PlayerCharacterContainer>(In.Children).Rotate(Quaternion.Euler(0, yaw, 0));
        bot.Vitals.ServerSetMaxHpAndArmor(100, 50);
        match.Run(0.6f);
        return bot;
    }

    public static void KnockOutEnemies(this TestMatch match, int count)
    {
        var living = match.Mode.TeamPlayers.Where(enemy => match.Player.IsEnemy(enemy) && enemy.Vitals.IsAlive);
        foreach (var enemy in living.Take(count).ToList())
            enemy.TakeHit(10_000, DamageSource.Weapon, from: match.Player);
    }

    /// <summary>The player scores within the next second.</summary>
    public static void TakeTheLastZone(this TestMatch match)
    {
        var (last, yaw) = match.Player.TeamId == 1 ? (match.Mode.YardZonesOnly[^1], 0) : (match.Mode.YardZonesOnly[0], 180);
        match.KnockOutEnemies(4);
        match.Player.Respawn(NavMeshPathfinding.SamplePosition(last.SceneObject.Position), new Vector3(0, yaw, 0));
    }

    /// <summary>Ends a fighter's life on the server, by his own hand.</summary>
    public static void Kill(this PlayerTeamController fighter) => fighter.TakeHit(10_000, DamageSource.Suicide, from: fighter);

    /// <summary>Damage on the server, from no direction and to no part of the body in particular.</summary>
    public static void TakeHit(this PlayerTeamController fighter, float damage, DamageSource source, PlayerTeamController from) =>
        fighter.Vitals.DealDamage(damage, source, default, default, false, default, from.NetId, fighter.NetId, default, default);
}
