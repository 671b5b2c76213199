using System.Reflection;
using System.Text.RegularExpressions;

namespace Zarvel.Game.Services;

/// <summary>One public member of a page, as the console works it. What it throws is logged, and the game goes on.</summary>
public sealed partial class ConsoleOption
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
    const string NoCategory = "Other";

    readonly DebugConsolePage _page;
    readonly MemberInfo _member;

    ConsoleOption(DebugConsolePage page, MemberInfo member) => (_page, _member) = (page, member);

    /// <summary>Raised around each press and each change, for whoever shows the outcome.</summary>
    public event Action? Using, Used;

    public string Name => _member.Name;

    public string Category => _member.GetCustomAttribute<CategoryAttribute>()?.Name ?? NoCategory;

    public NumberRangeAttribute? Range => _member.GetCustomAttribute<NumberRangeAttribute>();

    /// <summary>None for a button.</summary>
    public Type? ValueType => (_member as PropertyInfo)?.PropertyType;

    public bool IsReadOnly => _member is PropertyInfo property && property.SetMethod is not { IsPublic: true };

    /// <summary>None if it cannot be read.</summary>
    public object? Value
    {
        get
        {
            object? value = null;
            Log.Guard(() => value = Call(((PropertyInfo)_member).GetMethod!), Name);
            return value;
        }
    }

    /// <summary>In the order in which the page declares them.</summary>
    public static List<ConsoleOption> Of(DebugConsolePage page) =>
    [
        .. from member in page.GetType().GetMembers(Own)
           let method = member is PropertyInfo property ? property.GetMethod : member is MethodInfo { IsSpecialName: false } it ? it : null
           where method?.GetParameters() is []
           orderby method!.MetadataToken
           select new ConsoleOption(page, member),
    ];

    /// <summary>"AddCoins10" reads "Add Coins 10".</summary>
    public static string InWords(string name) => WordStart().Replace(name, " ");

    public void Press() => Use(() => Call((MethodInfo)_member));

    /// <summary>Takes anything that converts to the value's type, such as a typed text.</summary>
    public void Set(object value) => Use(() => Call(((PropertyInfo)_member).SetMethod!, Convert.ChangeType(value, ValueType!)));

    void Use(Action effect)
    {
        Using?.Invoke();
        Log.Guard(effect, Name);
        Used?.Invoke();
    }

    object? Call(MethodInfo method, params object[] arguments) =>
        method.Invoke(_page, BindingFlags.DoNotWrapExceptions, null, arguments, null);

    [GeneratedRegex(@"(?<=[a-z\d])(?=[A-Z])|(?<=[A-Z])(?=[A-Z][a-z])|(?<=[a-z])(?<!\dvs)(?=\d)|(?<=\d)(?!vs)(?=[a-z])")]
    private static partial Regex WordStart();
}
