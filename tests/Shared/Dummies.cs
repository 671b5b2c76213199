namespace Zarvel.Testing;

/// <summary>Fighters who do nothing by themselves.</summary>
public static class Dummies
{
    /// <summary>A bot without a mind, with 100 health and 50 armour.</summary>
    public static PlayerTeamController SpawnDummy(this TestMatch match, Vector3 place, float yaw, int team)
    {
        var spawned = new EventLog<ServerBotSpawnedEvent>();
        match.Get<BotsManager>().DebugSpawnBot(team, random: false);
        UnRegister(spawned);
        var bot = spawned.Single().BotController;
        var mind = bot.SceneObject.Need<BotController>();
        UnRegister(mind);
        mind.SetAIActive(false);
        match.RunUntil(() => bot is { CharacterSpawned: true, State: PlayerTeamController.PlayerState.Alive });
        match.Step(2);

        bot.SceneObject.Need<PlayerMovementController>().Teleport(place);
        bot.SceneObject.Need<PlayerCharacterContainer>(In.Children).Rotate(Quaternion.Euler(0, yaw, 0));
        bot.Vitals.ServerSetMaxHpAndArmor(100, 50);
        match.Run(0.6f);
        return bot;
    }
}
