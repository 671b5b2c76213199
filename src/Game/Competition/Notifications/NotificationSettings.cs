namespace Zarvel.Game.Competition;

/// <summary>The words and looks of one reminder.</summary>
public sealed record NotificationSettings
{
    public required string NotificationTitle { get; init; }
    public string Subtitle { get; init; } = "";

    /// <summary>Its notifier may fill in "{BoxRarity}" or "{matches}".</summary>
    public required string NotificationMessage { get; init; }
    public required string SmallIcon { get; init; }
    public required string LargeIcon { get; init; }
    public bool ShowDuringGamePlay { get; init; }
    public WaitTime TimeToFireAfterClosingApp { get; init; }
    public bool Repeat { get; init; }
    public NotificationImportance Importance { get; init; } = NotificationImportance.Default;

    // Kept in the asset for its designers; the game does not go by it.
    public WaitTime RepeatInterval { get; init; }

    public NotificationData NotificationModel => new()
    {
        NotificationTitle = NotificationTitle,
        Subtitle = Subtitle,
        NotificationMessage = NotificationMessage,
        SmallIcon = SmallIcon,
        LargeIcon = LargeIcon,
        Repeat = Repeat,
        Importance = Importance,
        FireDate = (App.Current.UtcNow + TimeToFireAfterClosingApp.Span).ToLocalTime(),
    };

    public NotificationSettings Filling(string placeholder, string text) =>
        this with { NotificationMessage = NotificationMessage.Replace(placeholder, text) };
}
