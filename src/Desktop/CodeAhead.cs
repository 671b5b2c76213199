using System.Reflection;
using System.Runtime.CompilerServices;

namespace Zarvel.Desktop;

/// <summary>Has the game's code compiled on another thread, so that no picture waits for what happens for the first time.</summary>
sealed class CodeAhead
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Assembly[] Ours =
        [typeof(App).Assembly, typeof(CodeAhead).Assembly, typeof(GameController).Assembly, typeof(GameSetup).Assembly];

    readonly HashSet<MethodBase> _generics = [];
    readonly Stack<MethodBase> _left = [];

    public static void Begin() => Task.Factory.StartNew(new CodeAhead().CompileAll, TaskCreationOptions.LongRunning);

    void CompileAll()
    {
        foreach (var type in Ours.SelectMany(assembly => assembly.GetTypes()))
        {
            foreach (var method in type.GetMembers(Declared).OfType<MethodBase>())
                _left.Push(method);
            while (_left.TryPop(out var method))
                Compile(method);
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
}
