using System.Text.Json;

namespace Zarvel.Game.Input;

/// <summary>Layouts as JSON text.</summary>
public static class InputLayoutSerialization
{
    public static string Serialize(LayoutPreset layoutPreset, bool prettyPrint) => Json.Write(layoutPreset, prettyPrint);

    /// <summary>Leaves out the controls whose numbers are of no use; an unreadable text has none at all.</summary>
    public static LayoutPreset Deserialize(string serialized)
    {
        try
        {
            var items = Json.Read<LayoutPreset>(serialized).Items ?? [];
            return new LayoutPreset { Items = [.. items.Where(item => item.Properties.IsSound())] };
        }
        catch (JsonException error)
        {
            Log.Exception(error);
            return new LayoutPreset();
        }
    }
}
