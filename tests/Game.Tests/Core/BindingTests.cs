namespace Zarvel.Game.Tests;

public class BindingTests
{
    [Theory]
    [InlineData(0, typeof(LocalMatchmaking))]
    [InlineData(1, typeof(PlayFabMatchmaking))]
    public void Every_binding_of_app_menu_match_and_fighter_resolves(int startMode, Type matchmaking)
    {
        using var game = new TestGame(before: () => Preferences.Set("ApplicationStartModeKey", startMode));
        game.RunUntil(() => UserRepresentation.Instance.IsSet);
        ResolveAll(game.App.Context);
        Assert.IsType(matchmaking, game.Get<IMatchmaking>());

        var menu = Scenes.Load(ScenePaths.Client);
        game.RunUntil(() => menu.IsDone);
        ResolveAll(Scenes.Active.Context);

        var launcher = game.Get<GameLauncher>();
        launcher.StartLocalServer(launcher.CreateLocalGameWithBots(playerCountPerTeam: 1, playerTeam: 1));
        game.RunUntil(() => Scenes.Find<BotPlayerInstaller>() is not null);
        foreach (var installer in Scenes.FindAll<Installer>())
            ResolveAll(installer.Context);

        Assert.Same(game.Get<YardModePointsManager>(), game.Get<GameModeBase>());
        Assert.IsType<LocalGetterService>(game.Get<IDataService>());
        Assert.NotSame(game.Get<TaskSequence>(), game.Get<TaskSequence>());
        Assert.Empty(game.Errors);
    }

    static void ResolveAll(Context context) =>
        Assert.All(context.Bindings, binding => Assert.NotNull(context.Find(binding.Contract, binding.Id)));
}
