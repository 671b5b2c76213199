using System.Text.Json;

namespace Zarvel.Sheets;

/// <summary>One marked value of an asset: what a designer calls it, and the keys and indices that lead to it in the data.</summary>
sealed record StoredValue(string Tab, string Field, object[] Place, object Value)
{
    public static IEnumerable<StoredValue> AllOf(SyncedAsset synced) => In(synced.Asset, synced.Asset.TabName, "", synced.Place);

    public string AsJson() => Value switch
    {
        // A cell may give any number for an enumeration, but the game does not start on data that holds a nameless one.
        Enum when long.TryParse(Value.ToString(), out _) =>
            throw new SheetException(Cells.Refusal(Tab, Field, Cells.Text(Value), Value.GetType())),
        Enum => $"\"{Value}\"",
        _ => JsonSerializer.Serialize(Value),
    };

    static IEnumerable<StoredValue> In(object owner, string tab, string prefix, object[] place) =>
        GoogleSheet.FieldsOf(owner.GetType()).SelectMany(field => GoogleSheet.IsList(field)
            ? ((IEnumerable<object>)field.GetValue(owner)!)
                .SelectMany((element, index) => In(element, tab, $"{NameOf(element)} ", [.. place, field.Name, index]))
            : [new StoredValue(tab, prefix + field.Name, [.. place, field.Name], field.GetValue(owner)!)]);

    static string NameOf(object element) => Cells.Text(GoogleSheet.FieldsOf(element.GetType())[0].GetValue(element));
}
