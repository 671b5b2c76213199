namespace Zarvel.Game.Menus;

/// <summary>Which tutorials may run, and how the match after the onboarding is launched.</summary>
public sealed record FirstTimeUserExperienceSO
{
    public TutorialAvaialbility? TutorialAvaialbility { get; init; }

    public required LocalGameSettings FakeGame { get; init; }

    /// <summary>The resource path of the pages that are shown while that match loads.</summary>
    public string YardModeIntroTutorial { get; init; } = "";
}

/// <summary>How a new player's match against bots is set up.</summary>
public sealed record LocalGameSettings
{
    public required int PlayerCountPerTeam { get; init; }
    public BotsDifficultySettings BotsDifficultySettings { get; init; }
    public YardModeSettingsSO? LocalYardModeSettingsOverride { get; init; }
}
