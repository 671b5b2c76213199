namespace Zarvel.Game.Hud;

/// <summary>The pace of the HUD's message lines, and the words, weight and icon of each kind.</summary>
public sealed record UIMessegeSettingsSO : GoogleSheetSettingsObject
{
    /// <summary>Whom a row is meant for; it decides which of the two is told of a sworn revenge.</summary>
    public enum Receiver { Me, Enemy }

    /// <summary>Seconds between two lines.</summary>
    public required float MessegeShowdelay { get; init; }
    public required float MessegeShowTime { get; init; }
    public required float BufferTimer { get; init; }
    public required MessegePriority[] MessegePriorities { get; init; }

    /// <summary>An empty row for a kind that has none.</summary>
    public MessegePriority GetMessege(Achievements type) => MessegePriorities.FirstWith(type, static row => row.Type) ?? new(type);

    /// <summary>One kind of line. Its content may name "{player}" and "{enemy}".</summary>
    public sealed record MessegePriority(
        Achievements Type, Receiver Receiver = Receiver.Me, string Content = "", int Priority = 0, Sprite? Icon = null);
}
