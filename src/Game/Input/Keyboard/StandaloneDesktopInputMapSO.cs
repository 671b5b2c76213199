namespace Zarvel.Game.Input;

/// <summary>Which key or axis stands for which action; the first row that names one counts.</summary>
public sealed record StandaloneDesktopInputMapSO
{
    public readonly record struct ActionKey(string ActionName, string KeyName);

    public readonly record struct ActionAxis(string ActionName, string AxisName);

    public ActionKey[] Keys { get; init; } = [];
    public ActionAxis[] Axis { get; init; } = [];

    public string? TryGetKey(string actionName)
    {
        foreach (var row in Keys)
        {
            if (row.ActionName == actionName && !string.IsNullOrEmpty(row.KeyName))
                return row.KeyName;
        }

        return null;
    }

    public string? TryGetAxis(string actionName)
    {
        foreach (var row in Axis)
        {
            if (row.ActionName == actionName && !string.IsNullOrEmpty(row.AxisName))
                return row.AxisName;
        }

        return null;
    }
}
