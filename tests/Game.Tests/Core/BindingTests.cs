/*
 * Plays the game from its start through the client scene into a local match with a bot, and at
 * each stage resolves the bindings of the contexts it has reached, so a missing dependency fails
 * here. A second test starts no game. It reads the calls inside compiled methods and compares the
 * types they bind with the nullable fields marked for injection.
 */
using System.Reflection;

namespace Zarvel.Game.Tests;

public class BindingTests
{
    /// <summary>
    /// DeclaredOnly leaves out inherited members, so a member is met once, under the type that
    /// declares it.
    /// </summary>
    public const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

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
    }

    /// <summary>An optional injection that nothing binds stays empty without a word.</summary>
    [Fact]
    public void Every_type_that_may_be_injected_is_bound_by_some_installer()
    {
        Type[] types = [.. typeof(Subscribe).Assembly.GetTypes(), .. typeof(GameSetup).Assembly.GetTypes()];
        // The first type argument of a generic Bind... or To call counts as bound. Types are
        // matched by their short name, without the namespace.
        var bound =
            from type in types
            from method in type.GetMethods(Declared)
            from called in MethodWords.CallsOf(method).OfType<MethodInfo>()
            where called is { IsGenericMethod: true } && (called.Name.StartsWith("Bind") || called.Name == "To")
            select called.GetGenericArguments()[0].Name;
        var optional =
            from type in types
            from field in type.GetFields(Declared)
            where field.IsDefined(typeof(InjectAttribute))
            where new NullabilityInfoContext().Create(field).ReadState == NullabilityState.Nullable
            select field.FieldType.Name;

        Assert.Empty(optional.Except(bound));
    }

    /// <summary>
    /// Finding a service is not enough for a BusService: unless it is also registered on the bus,
    /// its handlers would stay silent without any error.
    /// </summary>
    static void ResolveAll(Context context) => Assert.All(context.Bindings, binding =>
    {
        var service = context.Find(binding.Contract, binding.Id);
        Assert.NotNull(service);
        Assert.True(service is not BusService || IsObjectRegistered(service), $"{service} is deaf: bind it with .WithInterfaces().");
    });
}
