using System.Text.Json.Serialization;

namespace Zarvel.Game.Competition;

/// <summary>What the places of every tournament win.</summary>
public sealed record TournamentPrizesSettings
{
    public required TournamentPrizeBundle[] TournamentPrizes { get; init; }

    public TournamentPrizeBundle? GetPrizes(string tournamentId) =>
        Array.Find(TournamentPrizes, bundle => bundle.TournamentId == tournamentId);
}

/// <summary>The prizes of one tournament.</summary>
public sealed record TournamentPrizeBundle
{
    public required TournamentId TournamentID { get; init; }
    public required TournamentPrize[] Prizes { get; init; }

    public string TournamentId => TournamentID.ID();

    public TournamentPrize? ForPlace(int place) =>
        Array.Find(Prizes, prize => prize.RequiredMinPlace <= place && place <= prize.RequiredMaxPlace);
}

/// <summary>What each of some places wins, both named places included.</summary>
public sealed record TournamentPrize
{
    public required int RequiredMinPlace { get; init; }
    public required int RequiredMaxPlace { get; init; }
    public required int Cards { get; init; }
    public required int Points { get; init; }
    public required int Fame { get; init; }
    public required int Coins { get; init; }

    [JsonIgnore]
    public LootBoxSO? LootBox { get => LootBoxSO.Named(LootBoxName); init => LootBoxName = value?.Name; }

    /// <summary>A prize that waits on disk knows its box by name.</summary>
    public string? LootBoxName { get; init; }

    public SkinLoot[] Skins { get; init; } = [];
}
