using System.Reflection;

namespace Zarvel.Game.Tests;

public sealed class WildServerTests : IDisposable
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const int Savings = 5000;

    readonly WildValues _wild = new(new Dice(1), float.MinValue, -1, 0, 0.5f, 40, float.MaxValue, float.NaN, float.PositiveInfinity);
    readonly RemoteMatch _network = new();
    TestGame _server = null!;
    TestGame _guest = null!;

    public static TheoryData<string> Modes => [.. ModeParts.Names];

    public void Dispose() => _network.Dispose();

    [Theory]
    [MemberData(nameof(Modes))]
    public async Task Whatever_a_server_sends_its_guest_gets_home_with_what_he_had(string mode)
    {
        _network.Expect("");
        Play(mode);
        _guest.Do(() => _guest.Get<UserDataService>().EarnCoins(Savings));

        await Finish(SendEverything);

        _guest.Do(_guest.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => _guest.Do(() => Scenes.Get(ScenePaths.Client)) is not null);
        Assert.InRange(_guest.Do(() => _guest.Get<UserDataService>().Coins), Savings, Savings + CoinsReporter.MostCoinsAnHour);
    }

    [Fact]
    public async Task Sent_to_a_place_that_is_none_he_stays_where_he_is()
    {
        Play("Domination");
        var own = RemoteMatch.FighterOf(_guest)!;
        var (place, respawn) = (own.SceneObject.Position, typeof(PlayerTeamController).GetMethod("ClientRespawn", Declared)!);

        _server.Do(() => respawn.Invoke(RemoteMatch.TwinAt(_server, own), [new Vector3(float.NaN, 0, float.PositiveInfinity), default(Vector3)]));
        await Finish(() => _network.Step(10));

        Assert.Equal(place, own.SceneObject.Position);
    }

    /// <summary>The server is a dedicated one, so that what it sends reaches nobody but the guest.</summary>
    void Play(string mode)
    {
        _server = _network.Serve(mode: mode);
        _guest = _network.Join(RemoteMatch.PortOf(_server));
        _network.EnterPlay(_guest);
        _network.RunUntil(() => _server.Do(() => Scenes.Find<GameModeBase>()!.RoundInProgress));
    }

    /// <summary>A frame that never ends would hold up the test as well.</summary>
    static Task Finish(Action work) => Task.Run(work).WaitAsync(TimeSpan.FromMinutes(3));

    void SendEverything()
    {
        var calls = _server.Do(() => Members(type => type.GetMethods(Declared).Where(IsSentToClients)));
        var variables = _server.Do(() => Members(type => type.GetProperties(Declared).Where(it => it.IsDefined(typeof(SyncedAttribute)))));
        Assert.InRange(calls.Count, 20, 300);
        for (var turn = 0; turn < Math.Max(2 * calls.Count, variables.Count); turn++)
        {
            var (speaker, call) = calls[turn % calls.Count];
            var (owner, variable) = variables[turn % variables.Count];
            _server.Do(() =>
            {
                // Every call takes along what has changed before it, and the server itself goes on with the true value.
                var honest = variable.GetValue(owner);
                variable.SetValue(owner, _wild.Any(variable.PropertyType));
                call.Invoke(speaker, [.. call.GetParameters().Select(parameter => _wild.Any(parameter.ParameterType))]);
                variable.SetValue(owner, honest);
            });
            _network.Step(2);
        }

        Assert.True(_guest.Do(() => NetworkManager.IsClient), "The line was cut early, so that much was not tried.");
    }

    /// <summary>But those that end the match at once: what comes after them would try nothing.</summary>
    static bool IsSentToClients(MethodInfo method) => !method.Name.Contains("EndGame")
        && (method.IsDefined(typeof(ToAllAttribute)) || method.IsDefined(typeof(ToOneAttribute)))
        && !Array.Exists(method.GetParameters(), parameter => parameter.ParameterType == typeof(Bytes));

    static List<(NetworkComponent, T)> Members<T>(Func<Type, IEnumerable<T>> members) =>
    [
        .. from component in Scenes.FindAll<NetworkComponent>()
           from type in Ancestry(component.GetType())
           from member in members(type)
           select (component, member),
    ];

    static IEnumerable<Type> Ancestry(Type? type) => type is null ? [] : [type, .. Ancestry(type.BaseType)];
}
