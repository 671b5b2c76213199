namespace Zarvel.Game.Bots;

/// <summary>Fills the bot seats of a local match, one after the other, as people would drop in.</summary>
public sealed class BotsManager : NetworkComponent
{
    static readonly RangedFloat FirstDelay = new(1, 2);
    static readonly RangedFloat DelayBetweenBots = new(0.1f, 0.4f);

    public required Template BotTemplate { private get; init; }

    [Inject] readonly GameLaunchSettings? _gameLaunchSettings = null;
    [Inject] readonly FakeUserGenerator _fakeUserGenerator = null!;
    [Inject] readonly TeamManager _teamManager = null!;

    int _nextBotNumber = 1;
    int _spawnedBotsFromConsole;

    protected override void OnStartServer()
    {
        if (_gameLaunchSettings is { GameType: GameType.Local } launch)
            Run(DelayedBotsSpawning(launch));
    }

    /// <summary>Puts a bot into the team, if it has room. Without a user it gets a made-up one.</summary>
    public void SpawnBot(int teamId, User? user)
    {
        if (NotServer())
            return;

        // Despite its name, the team manager answers whether there is room.
        if (!_teamManager.IsTeamFull(teamId))
            return;

        var bot = NetworkManager.Create(BotTemplate, Pose.Identity);
        bot.Name = $"Bot {_nextBotNumber} (Team: {teamId})";
        NetworkManager.Spawn(bot);

        bot.Get<Agent>()?.Priority += _nextBotNumber;
        bot.Need<BotRuntimeIdentity>().SetUserIdentity(user ?? _fakeUserGenerator.GenerateFakeUser());
        var controller = bot.Need<BotPlayerTeamController>();
        controller.SetAsBot();
        controller.JoinTeam(teamId);
        Post(new ServerBotSpawnedEvent(controller));
        _nextBotNumber++;
    }

    /// <summary>For developers: one more bot, with a random hero or in its team's default look.</summary>
    public void DebugSpawnBot(int teamId, bool random)
    {
        if (IsServer)
            SpawnBot(teamId, GetFakeUser(teamId, random));
        else
            CmdSpawnBot(teamId, random);
    }

    [Command(AnyClient = true)]
    void CmdSpawnBot(int teamId, bool random)
    {
        if (Sent(teamId, random))
            return;

        if (App.Current.Setup.DevelopmentBuild)
            SpawnBot(teamId, GetFakeUser(teamId, random));
    }

    IEnumerator<Wait> DelayedBotsSpawning(GameLaunchSettings launch)
    {
        yield return Wait.Seconds(FirstDelay.Draw());
        foreach (var seat in launch.Seats.Where(seat => seat.PlayerType == PlayerType.Bot))
        {
            yield return Wait.Seconds(DelayBetweenBots.Draw());
            SpawnBot(seat.Team, seat.User);
        }
    }

    User GetFakeUser(int team, bool random)
    {
        var present = _teamManager.Players.Values.Select(player => player.Name);
        var user = _fakeUserGenerator.GenerateFakeUsers(1, _fakeUserGenerator.Names, present)[0];
        user.Id += ++_spawnedBotsFromConsole;
        if (!random)
            user.CharacterId = team == 1 ? "DefaultBlue" : "DefaultRed";
        return user;
    }
}
