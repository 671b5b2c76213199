namespace Zarvel.Game.Competition;

/// <summary>What kind of match each sub-league plays.</summary>
public sealed record LeagueGameSettingsListSO
{
    public required LeagueGameSettings Default { get; init; }
    public LeagueGameSettings[] Leagues { get; init; } = [];

    /// <summary>False when the sub-league has no entry and gets <see cref="Default"/>.</summary>
    public bool Get(SubLeagueIdentifier subLeague, out LeagueGameSettings settings)
    {
        var entry = Array.Find(Leagues, league => league.SubLeague == subLeague);
        settings = entry ?? Default;
        return entry is not null;
    }
}

/// <summary>The match of one sub-league.</summary>
public sealed record LeagueGameSettings
{
    public SubLeagueIdentifier SubLeague { get; init; }
    public required int PlayerCountPerTeam { get; init; }
    public BotsDifficultySettings BotsDifficultySettings { get; init; } = new();
    public YardModeSettingsSO? LocalYardModeSettingsOverride { get; init; }
}
