using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>A method's compiled body as one word an instruction, enough to check rules that the compiler cannot.</summary>
public static class MethodWords
{
    static readonly Dictionary<short, OpCode> Codes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>Arguments read as their names, texts in quotes, calls of the base class's helpers as <c>Name()</c>.</summary>
    public static string[] Of(MethodInfo method)
    {
        string[] arguments = ["this", .. method.GetParameters().Select(parameter => parameter.Name!)];
        var words = new List<string>();
        foreach (var (code, operand) in Instructions(method))
        {
            if (code == OpCodes.Ldfld && Member(method, operand) is { } field && IsClosure(field.DeclaringType!))
                words[^1] = field.Name; // An argument that a lambda captures lives in a field of the closure.
            else
                words.Add(Word(method, code, operand, arguments));
        }

        return [.. words];
    }

    /// <summary>The methods that it calls.</summary>
    public static IEnumerable<MemberInfo> CallsOf(MethodBase method) => Instructions(method)
        .Where(instruction => instruction.Code == OpCodes.Call || instruction.Code == OpCodes.Callvirt)
        .Select(instruction => Member(method, instruction.Operand)!);

    /// <summary>The methods of generic types, and generic methods, that it calls or points to.</summary>
    public static IEnumerable<MethodBase> GenericsIn(MethodBase method) => Instructions(method)
        .Where(instruction => instruction.Code.OperandType is OperandType.InlineMethod && !NamesPlainMethod(instruction.Operand))
        .Select(instruction => Member(method, instruction.Operand))
        .OfType<MethodBase>()
        .Where(called => called.IsGenericMethod || called.DeclaringType is { IsGenericType: true });

    static bool NamesPlainMethod(ReadOnlySpan<byte> token) => token[3] == 0x06;

    static IEnumerable<(OpCode Code, ArraySegment<byte> Operand)> Instructions(MethodBase method)
    {
        ArraySegment<byte> body = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (var at = 0; at < body.Count;)
        {
            var code = Codes[body[at] == 0xFE ? (short)(0xFE00 | body[at + 1]) : body[at]];
            var operand = body[(at + code.Size)..];
            at += code.Size + OperandSize(code, operand);
            yield return (code, operand);
        }
    }

    static string Word(MethodInfo method, OpCode code, ReadOnlySpan<byte> operand, string[] arguments)
    {
        if (code.Value >= OpCodes.Ldarg_0.Value && code.Value <= OpCodes.Ldarg_3.Value)
            return arguments[code.Value - OpCodes.Ldarg_0.Value];
        if (code == OpCodes.Ldarg_S)
            return arguments[operand[0]];
        if (code == OpCodes.Ldnull)
            return "null";
        if (code == OpCodes.Ldstr)
            return $"\"{method.Module.ResolveString(BitConverter.ToInt32(operand))}\"";
        if (code == OpCodes.Call && Member(method, operand) is { } called && called.DeclaringType == typeof(NetworkComponent))
            return $"{called.Name}()";

        return "";
    }

    static MemberInfo? Member(MethodBase method, ReadOnlySpan<byte> operand) =>
        method.Module.ResolveMember(
            BitConverter.ToInt32(operand), method.DeclaringType!.GetGenericArguments(), (method as MethodInfo)?.GetGenericArguments());

    static bool IsClosure(Type type) => type.IsDefined(typeof(CompilerGeneratedAttribute), inherit: false);

    static int OperandSize(OpCode code, ReadOnlySpan<byte> operand) => code.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(operand),
        _ => 4,
    };
}
