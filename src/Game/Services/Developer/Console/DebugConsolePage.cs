namespace Zarvel.Game.Services;

/// <summary>
/// A service that the console shows for as long as its context lives: public methods are its buttons, public properties its values.
/// </summary>
public abstract class DebugConsolePage : IInitialize, IDisposable
{
    [Inject] DebugConsoleOptions _debuggerOptions = null!;

    /// <summary>Names a value that the console should read again.</summary>
    public event Action<string>? PropertyChanged;

    public void Initialize() => _debuggerOptions.Add(this);

    public void Dispose() => _debuggerOptions.Remove(this);

    protected void Notify(string property) => PropertyChanged?.Invoke(property);

    /// <summary>For options whose effect the console would cover.</summary>
    protected void HideConsoleAnd(Action effect)
    {
        _debuggerOptions.HideConsole();
        effect();
    }
}

/// <summary>The heading under which the console lists an option.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class CategoryAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Makes a number of the console a slider.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NumberRangeAttribute(double min, double max, double step) : Attribute
{
    public int Steps => (int)Math.Round((max - min) / step);

    public double ValueAt(float steps) => Math.Round(min + steps * step, 6);

    public float StepsTo(double value) => (float)((value - min) / step);
}
