using System.Reflection;
using System.Reflection.Emit;

namespace Zarvel.Engine;

/// <summary>One command or call to clients of a component class.</summary>
sealed class RemoteCall(MethodInfo method, RemoteCallAttribute mark, byte index)
{
    // The first call may come with a fight's first shot, too late to compile anything.
    readonly Task<Action<NetworkComponent, WireReader>> _run = Task.Run(() => Compile(method));

    public string Name { get; } = method.Name;

    public RemoteCallAttribute Mark => mark;
    public byte Index => index;
    public bool IsCommand => mark is CommandAttribute;

    public string Title => mark switch
    {
        CommandAttribute => $"Command {Name}",
        ToAllAttribute => $"RPC {Name}",
        _ => $"TargetRPC {Name}",
    };

    /// <summary>Reads all arguments and only then runs the body.</summary>
    public void Run(NetworkComponent component, WireReader arguments, Connection? sender)
    {
        var run = _run.Result;
        component.Sender = sender;
        try
        {
            run(component, arguments);
        }
        finally
        {
            component.Arriving = false;
            component.Sender = null;
        }
    }

    static void Enter(NetworkComponent component, WireReader arguments)
    {
        arguments.ExpectEnd();
        component.Arriving = true;
    }

    // Emitted rather than invoked by reflection, which would box every argument.
    static Action<NetworkComponent, WireReader> Compile(MethodInfo method)
    {
        var run = new DynamicMethod(method.Name, null, [typeof(NetworkComponent), typeof(WireReader)], restrictedSkipVisibility: true);
        var code = run.GetILGenerator();
        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Castclass, method.DeclaringType!);
        foreach (var parameter in method.GetParameters())
        {
            if (parameter.ParameterType == typeof(Connection))
            {
                code.Emit(OpCodes.Ldnull);
                continue;
            }

            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Call, typeof(WireReader).GetMethod(nameof(WireReader.Read))!.MakeGenericMethod(parameter.ParameterType));
        }

        code.Emit(OpCodes.Ldarg_0);
        code.Emit(OpCodes.Ldarg_1);
        code.Emit(OpCodes.Call, typeof(RemoteCall).GetMethod(nameof(Enter), BindingFlags.NonPublic | BindingFlags.Static)!);
        code.Emit(OpCodes.Call, method);
        code.Emit(OpCodes.Ret);
        return run.CreateDelegate<Action<NetworkComponent, WireReader>>();
    }
}
