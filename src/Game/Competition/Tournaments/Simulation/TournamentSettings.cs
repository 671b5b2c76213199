namespace Zarvel.Game.Competition;

/// <summary>The rules of each league's tournament.</summary>
public sealed record TournamentSettings
{
    public static TournamentSettingsData DefaultSettings { get; } = new()
    {
        LeagueType = LeagueType.StreetBraggers,
        TournamentDays = 4,
        MaxPlayers = 20,
        MaxMatchesPerDay = 4,
        MinPlaceToAdvance = 3,
        GuaranteedPositionCurve = Curve.Empty,
        OffsetPositionCurve = Curve.Empty,
        TicketsRequired = 0,
    };

    public required TournamentSettingsData[] Settings { get; init; }

    public TournamentSettingsData? Find(LeagueType type) => Array.Find(Settings, entry => entry.LeagueType == type);

    /// <summary>The length, size and price of one tournament, and the pace of the player's climb in it.</summary>
    public sealed record TournamentSettingsData
    {
        public required LeagueType LeagueType { get; init; }
        public required int TournamentDays { get; init; }

        /// <summary>There are as many rivals as this less <see cref="MinPlaceToAdvance"/>.</summary>
        public required int MaxPlayers { get; init; }
        public required int MaxMatchesPerDay { get; init; }
        public required int MinPlaceToAdvance { get; init; }

        /// <summary>The share of the table that the player has climbed, by the share of a cycle's matches that he has played.</summary>
        public required Curve GuaranteedPositionCurve { get; init; }

        /// <summary>What is left of that climb, by his matches over the rivals', while he has played fewer than they.</summary>
        public required Curve OffsetPositionCurve { get; init; }

        /// <summary>The rivals who stay ahead at a full climb.</summary>
        public int EndTournamentPosition { get; init; } = 1;
        public required int TicketsRequired { get; init; }
    }
}
