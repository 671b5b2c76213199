namespace Zarvel.Game.Network;

/// <summary>Whether a match is played on a server elsewhere or hosted here.</summary>
public enum GameType { Online, Local }

/// <summary>Who takes a seat of a launched match.</summary>
public enum PlayerType { Local, Bot }

/// <summary>One participant of a launched match, on team 1 or 2.</summary>
public sealed record Seat(PlayerType PlayerType, User User, int Team);

/// <summary>What a match counts for.</summary>
public record struct MatchMetadata
{
    /// <summary>The tournament's id; empty for any other match.</summary>
    public string Id { readonly get => field ?? ""; set; }

    public MatchType MatchType { get; set; }

    /// <summary>The scripted match that follows the onboarding.</summary>
    public bool FakeGame { get; set; }

    public int TournamentDay { get; set; }

    /// <summary>That match again, for somebody who has played others since.</summary>
    public readonly bool IsPractice => FakeGame && MatchType == MatchType.None;
}

/// <summary>The description of a match to host or join. An empty scene stands for the default one.</summary>
public sealed class GameLaunchSettings
{
    public static GameLaunchSettings Default => new() { GameType = GameType.Local };

    /// <summary>A note of the developer console; no launch goes by it.</summary>
    public static int DefaultLocalPlayerTeam
    {
        get => App.Current.One<Defaults>().Team;
        set => App.Current.One<Defaults>().Team = value;
    }

    public GameType GameType { get; set; }
    public string OnlineScene { get; set; } = "";
    public string SummaryScene { get; set; } = "";
    public string OfflineScene { get; set; } = "";
    public YardModeSettingsSO? LocalYardModeSettingsOverride { get; set; }
    public List<Seat> Seats { get; } = [];
    public MatchMetadata MatchMetadata { get; set; }
    public BotsDifficultySettings BotsDifficultySettings { get; set; }
    public bool ShowGameStartCutscene { get; set; } = true;

    public Seat? LocalPlayerSeat => Seats.Find(seat => seat.PlayerType == PlayerType.Local);

    sealed class Defaults
    {
        public int Team { get; set; } = 1;
    }
}
