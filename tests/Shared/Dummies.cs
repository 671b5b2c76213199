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

    /// <summary>Ends a fighter's life on the server, by his own hand.</summary>
    public static void Kill(this PlayerTeamController fighter) => fighter.TakeHit(10_000, DamageSource.Suicide, from: fighter);

    /// <summary>Damage on the server, from no direction and to no part of the body in particular.</summary>
    public static void TakeHit(this PlayerTeamController fighter, float damage, DamageSource source, PlayerTeamController from) =>
        fighter.Vitals.DealDamage(damage, source, default, default, false, default, from.NetId, fighter.NetId, default, default);
}
