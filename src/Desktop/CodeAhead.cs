using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Has the game's code compiled on another thread, so that no picture waits for what happens for the first time.</summary>
sealed partial class CodeAhead
{
    const int Niceness = 5;

    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Assembly[] Ours =
        [typeof(GameController).Assembly, typeof(GameSetup).Assembly, typeof(App).Assembly, typeof(CodeAhead).Assembly];

    readonly HashSet<MethodBase> _generics = [];
    readonly Stack<MethodBase> _left = [];

    Thread? _thread;

    /// <summary>Call it once there is something to see: before that it would only take time from the start.</summary>
    public void Begin()
    {
        if (_thread is not null)
            return;

        _thread = new(CompileAll) { IsBackground = true, Priority = ThreadPriority.Lowest };
        _thread.Start();
    }

    void CompileAll()
    {
        // Linux knows no other priority of a thread.
        if (OperatingSystem.IsLinux())
            SetPriority(0, 0, Niceness);

        foreach (var type in Ours.SelectMany(assembly => assembly.GetTypes()))
        {
            foreach (var method in type.GetMembers(Declared).OfType<MethodBase>())
                _left.Push(method);
            while (_left.TryPop(out var method))
                TryCompile(method);
        }
    }

    /// <summary>What a system cannot compile ahead is left to its first call, if there ever is one: that call tells what is wrong.</summary>
    void TryCompile(MethodBase method)
    {
        try
        {
            Compile(method);
        }
        catch (Exception)
        {
            // Nobody waits for this thread, and an error that leaves it would end the game.
        }
    }

    void Compile(MethodBase method)
    {
        if (method.ContainsGenericParameters || method.GetMethodBody() is null)
            return;

        // Until it has an address, an interface's method is taken for compiled.
        if (method.IsVirtual)
            method.MethodHandle.GetFunctionPointer();
        RuntimeHelpers.PrepareMethod(method.MethodHandle, [.. ArgumentsOf(method).Select(argument => argument.TypeHandle)]);

        // The framework's lists and comparers have much to look up at their first use; what our own do then may need the game.
        if (method.DeclaringType is { IsGenericType: true } type && !Ours.Contains(type.Assembly))
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);

        // What a generic method is compiled for stands only where it is called.
        foreach (var called in MethodWords.GenericsIn(method))
        {
            if (IsLeftToUs(called) && _generics.Add(called))
                _left.Push(called);
        }
    }

    /// <summary>The framework brings its own generic methods compiled for references, and for little else.</summary>
    static bool IsLeftToUs(MethodBase method) =>
        Ours.Contains(method.Module.Assembly) || ArgumentsOf(method).Any(argument => argument.IsValueType || argument.IsGenericType);

    static IEnumerable<Type> ArgumentsOf(MethodBase method) =>
        [.. method.DeclaringType?.GetGenericArguments() ?? [], .. method.IsGenericMethod ? method.GetGenericArguments() : []];

    /// <param name="kind">0 for a thread.</param>
    /// <param name="id">0 for the calling one.</param>
    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetPriority(int kind, int id, int niceness);
}
