/*
 * Writes the whole history into a single label once, when the screen starts, so matches recorded
 * later do not appear until it is opened again.
 */
namespace Zarvel.Game.Menus;

/// <summary>Lists the recorded matches for a developer.</summary>
public sealed class MatchHistoryActivity : Component
{
    public const string Path = "UI/Activities/MatchHistoryActivity";

    public required Label _historyText;

    [Inject] IMatchHistory _matchHistory = null!;

    protected override void OnStarted() => _historyText.Text = string.Join('\n', _matchHistory.State.Entries.Select(Line));

    /// <summary>
    /// The index comes from Select and counts from 0, so the first entry is numbered 1.
    /// </summary>
    static string Line(HistoryEntry entry, int index)
    {
        var result = entry.Won ? "<color=green>WON</color>" : "<color=red>LOST</color>";
        return $"{index + 1}| {result} ({entry.Points}:{entry.OpponentPoints}) {entry.UtcDateTime.ToLocalTime()}";
    }
}
