namespace Zarvel.Game.Competition;

/// <summary>What kind of match each tournament plays.</summary>
public sealed record TournamentGameSettingsListSO
{
    public required TournamentGameSettings Default { get; init; }
    public TournamentGameSettings[] Tournaments { get; init; } = [];

    /// <summary>False when the type has no entry and gets <see cref="Default"/>.</summary>
    public bool Get(TournamentType type, out TournamentGameSettings settings)
    {
        var entry = Array.Find(Tournaments, tournament => tournament.TournamentType == type);
        settings = entry ?? Default;
        return entry is not null;
    }
}

/// <summary>The match of one type of tournament.</summary>
public sealed record TournamentGameSettings
{
    public TournamentType TournamentType { get; init; }
    public required int PlayerCountPerTeam { get; init; }
    public BotsDifficultySettings BotsDifficultySettings { get; init; } = new();
    public YardModeSettingsSO? LocalYardModeSettingsOverride { get; init; }

    // Kept in the asset for its designers; the game goes by none of these.
    public required float BotMovementSpeedMultiplier { get; init; }
    public required float MyTeamBotMovementSpeedMultiplier { get; init; }
    public VitalsSettingsSO? LocalPlayerVitalsOverride { get; init; }
}
