using System.Reflection;

namespace Zarvel.Game.Tests;

public sealed class HostileCommandTests
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly int[] Integers = [int.MinValue, -1, 0, 1, 2, 7, 1000, int.MaxValue];
    static readonly float[] Floats = [float.MinValue, -1, 0, 0.5f, 40, float.MaxValue];

    readonly Dice _dice = new(1);

    /// <summary>Well-formed commands pass the wire's checks, so each must cope with whatever values it is given.</summary>
    [Fact]
    public void NoCommandOfAGuestMakesTheHostThrowOrCostsAnotherGuestHisConnection()
    {
        using var network = new RemoteMatch();
        List<LogEntry> log = [];
        TestGame server = network.Serve(setup => setup with { LogOutput = log.Add });
        TestGame honest = network.Join(RemoteMatch.PortOf(server), setup => setup with { LogOutput = log.Add });
        TestGame hostile = network.Join(RemoteMatch.PortOf(server));
        network.RunUntil(() => server.Do(() => Scenes.Find<YardModeManager>()?.Phase) == TerritoryLimitedZoneModeManager.GamePhase.Attack, 60);
        var commands = hostile.Do(Commands);
        Assert.InRange(commands.Count, 20, 200);

        for (int round = 0; round < 40; round++)
        {
            foreach ((NetworkComponent component, MethodInfo command) in commands)
            {
                hostile.Do(() => command.Invoke(component, [.. command.GetParameters().Select(parameter => Any(parameter.ParameterType))]));
                network.Step();
            }
        }

        Assert.True(hostile.Do(() => NetworkManager.IsClient), "The commands were not well-formed, so they tried nothing.");
        Assert.True(honest.Do(() => NetworkManager.IsClient));
        Assert.Null(log.Find(entry => entry.Level == LogLevel.Exception)?.ToString());
    }

    // The animator's commands carry blocks and layer numbers, whose faults end the connection.
    static List<(NetworkComponent, MethodInfo)> Commands() =>
    [
        .. from component in Scenes.FindAll<NetworkComponent>()
           from type in Ancestry(component.GetType())
           from method in type.GetMethods(Declared)
           where method.GetCustomAttribute<CommandAttribute>() is { } mark && (mark.AnyClient || component.HasAuthority)
           where method.GetParameters().All(parameter => parameter.ParameterType != typeof(Bytes))
           select (component, method),
    ];

    static IEnumerable<Type> Ancestry(Type? type) => type is null ? [] : [type, .. Ancestry(type.BaseType)];

    object? Any(Type type) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => _dice.Pick([.. Enum.GetValues(type).Cast<object>()]),
        TypeCode.Boolean => _dice.Value < 0.5f,
        TypeCode.Int32 => _dice.Pick(Integers),
        TypeCode.UInt32 => (uint)_dice.Pick(Integers),
        TypeCode.Single => _dice.Pick(Floats),
        TypeCode.String => _dice.Pick<string?>([null, "", "<size=900>", new string('x', 300)]),
        _ when type == typeof(Vector3) => new Vector3(_dice.Pick(Floats), _dice.Pick(Floats), _dice.Pick(Floats)),
        _ when type == typeof(Vector2) => new Vector2(_dice.Pick(Floats), _dice.Pick(Floats)),
        _ when type == typeof(int[]) => _dice.Pick<int[]?>([null, [], Integers]),
        _ => type.IsValueType ? Activator.CreateInstance(type) : null,
    };
}
