namespace Zarvel.Game.Core;

/// <summary>Whether a sheet lists its values downwards or across.</summary>
public enum GoogleSheetDirection { Vertical, Horizontal }

/// <summary>A settings asset whose designers keep a copy in a spreadsheet tab. The game reads only the stored values.</summary>
public abstract record GoogleSheetSettingsObject
{
    public string SheetId { get; init; } = "";

    public string TabName { get; init; } = "";

    /// <summary>The top left cell of the tab's data.</summary>
    public string Row
    {
        get;
        init => field = value == "" ? "A1" : value.ToUpperInvariant();
    } = "A1";

    public GoogleSheetDirection Direction { get; init; }
}

/// <summary>Marks a value that is a row of its asset's tab.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public class GoogleSheet : Attribute;

/// <summary>Marks a list whose elements are rows of the tab, each beginning with the named member.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class GoogleSheetListObject(string fieldInstanceId) : GoogleSheet
{
    public string FieldInstanceId => fieldInstanceId;
}
