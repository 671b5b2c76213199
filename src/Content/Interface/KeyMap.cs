using System.Text.RegularExpressions;

namespace Zarvel.Content;

/// <summary>The axes of keys.json, and what its keys are called on the screen.</summary>
public static partial class KeyMap
{
    /// <summary>What these do in a match stays with them.</summary>
    static readonly (string? Key, string Use)[] FixedKeys =
        [("Escape", "the menu"), ("F11", "the full screen"), (DebugConsole.Key, "the developer console")];

    public static void Register()
    {
        foreach (var axis in Values.Names("NamedAxes"))
            Controls.Define(axis, Axis(axis));
        RefuseWrongActions(Values.Get<StandaloneDesktopInputMapSO>());
    }

    public static IEnumerable<string?> KeysInUse() => Uses(Values.Get<StandaloneDesktopInputMapSO>()).Select(use => use.Key);

    /// <summary>What a sentence calls the key of an action, which a player may have left without one.</summary>
    public static string NameOf(string action) => NameOf(action, "a text");

    /// <summary>The text with each <c>{Action}</c> in it replaced by that action's key, in the colour of what one can do.</summary>
    public static string InText(string text) =>
        ActionName().Replace(text, action => $"<color=#FFE03A>{NameOf(action.Groups[1].Value, $"\"{text}\"")}</color>");

    /// <exception cref="DataException">An action is unknown, has no row or two, or shares its key with something else.</exception>
    public static void RefuseWrongActions(StandaloneDesktopInputMapSO map)
    {
        string[] named = [.. map.Keys.Select(row => row.ActionName), .. map.Axis.Select(row => row.ActionName)];
        if (named.Except(ActionNames.All).FirstOrDefault() is { } unknown)
            throw new DataException("keys.json", "ActionName", $"there is no action \"{unknown}\".");
        if (ActionNames.All.Except(named).FirstOrDefault() is { } missing)
        {
            throw new DataException("keys.json", "ActionName", $"the action \"{missing}\" is missing; its key may be \"\". "
                + "If this file is older than the game, change the keys in the game's own instead.");
        }

        // Only the first row of an action counts, so the key in a copied one would do nothing.
        if (named.FirstOrDefault(action => named.Count(other => other == action) > 1) is { } copied)
        {
            throw new DataException(
                "keys.json", "ActionName", $"the action \"{copied}\" has two rows. Keep only the one with the key that you want.");
        }

        var shared = Uses(map).Concat(FixedKeys).Where(use => !string.IsNullOrEmpty(use.Key)).GroupBy(use => use.Key, use => use.Use)
            .FirstOrDefault(uses => uses.Count() > 1 && uses.Except(ActionNames.Abilities).Any());
        if (shared is not null)
        {
            throw new DataException("keys.json", shared.Key!,
                $"{string.Join(" and ", shared)} cannot share this key. Give one of them another, or \"\" for none.");
        }
    }

    /// <summary>Each key with what keys.json calls its use.</summary>
    static IEnumerable<(string? Key, string Use)> Uses(StandaloneDesktopInputMapSO map) => Values.Names("NamedAxes")
        .SelectMany(axis => new[] { (Axis(axis).Negative, axis), (Axis(axis).Positive, axis) })
        .Concat(map.Keys.Select(row => ((string?)row.KeyName, row.ActionName)));

    static string NameOf(string action, string place)
    {
        // Running is two axes and no action, so each of its directions has a name here.
        var key = action switch
        {
            "RunAhead" => Axis("Ahead").Positive,
            "RunBack" => Axis("Ahead").Negative,
            "RunLeft" => Axis("Sideways").Negative,
            "RunRight" => Axis("Sideways").Positive,
            _ when ActionNames.All.Contains(action) => Values.Get<StandaloneDesktopInputMapSO>().TryGetKey(action),
            _ => throw new DataException("*.json", place, $"there is no action \"{action}\"."),
        };
        key = string.IsNullOrEmpty(key) ? "–" : key;
        return Values.Get<IReadOnlyDictionary<string, string>>("KeyLabels").GetValueOrDefault(key, key);
    }

    static NamedAxis Axis(string name) => Values.Named<NamedAxis>(name, "NamedAxes");

    [GeneratedRegex(@"\{([A-Za-z]\w*)\}")]
    private static partial Regex ActionName();
}
