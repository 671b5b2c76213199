using System.Text.Json;

namespace Zarvel.Content;

/// <summary>The words on the screens: <c>ScreenTexts.Of("HUD")["UIRespawnTimer"]["Label"]</c> is a text wherever one is wanted.</summary>
public readonly struct ScreenTexts
{
    const string FileName = "screen-texts.json";

    static readonly Lazy<JsonElement> All = new(() => DataFiles.Json(FileName));

    readonly JsonElement _element;
    readonly string _path;

    ScreenTexts(JsonElement element, string path) => (_element, _path) = (element, path);

    public IEnumerable<string> Lines => _element.EnumerateArray().Select(line => line.ToString());

    public float Number => _element.GetSingle();

    public ScreenTexts this[string key] => _element.ValueKind == JsonValueKind.Object && _element.TryGetProperty(key, out var found)
        ? new ScreenTexts(found, $"{_path} > {key}")
        : throw new DataException(FileName, _path, $"there is no \"{key}\".");

    /// <summary>The texts of a scene, of the "HUD", or of a screen by its whole path.</summary>
    public static ScreenTexts Of(string place) => new ScreenTexts(All.Value, "top")[place];

    public static implicit operator string(ScreenTexts text) => text.ToString();

    public override string ToString() => _element.ToString();
}
