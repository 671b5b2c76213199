/*
 * Imitates a search on this device and then starts a local server with bots. The Find methods
 * differ only in how they pick the arena, the metadata and the rules; Search stores these and
 * starts a timer. When the timer ends, listeners are told of a match without a result, and one of
 * them has to call LaunchGame. That builds the game from the stored fields, so a search must come
 * first.
 */
namespace Zarvel.Game.Network;

/// <summary>
/// Offline there is nobody to be matched with: it chooses arena and bots, waits as a search would, and hosts the match here.
/// </summary>
public sealed class LocalMatchmaking : MatchmakingBase
{
    const int DefaultPlayersPerTeam = 4;
    /// <summary>
    /// Totals of 0 and 1 attempts show the cutscene; from 2 on it is left out.
    /// </summary>
    const int AttemptsWithCutscene = 2;

    [Inject] GameLauncher _gameLauncher = null!;
    [Inject] LeagueGameSettingsListSO _leagueGameSettingsList = null!;
    [Inject] TournamentGameSettingsListSO _tournamentGameSettingsList = null!;
    [Inject] ScenesSO _scenes = null!;
    [Inject] BotDifficultyAdjuster _botDifficultyAdjuster = null!;
    [Inject] IMatchHistory _matchHistory = null!;
    MatchMetadata _matchMetadata;
    Rules _rules = new();

    public ScenesInfo SceneInfo { get; private set; }

    public override void FindMatch(string queue) => Search(_scenes.Default, default, new Rules());

    public override void FindLeagueMatch(SubLeagueIdentifier subLeagueIdentifier)
    {
        // The lower bound gives totals of 0 and 1 the same index 0; a total of 7 gives index 6.
        // With 3 predefined and 4 repeating arenas, index 6 takes repeating arena 6 % 4 = 2. When
        // Get returns false, arena is still the default one.
        _scenes.Get(Math.Max(_matchHistory.State.TotalMatches - 1, 0), out var arena);
        var rules = new Rules();
        // Without an entry for this league the default rules stay: four players a team and no
        // override.
        if (_leagueGameSettingsList.Get(subLeagueIdentifier, out var entry))
        {
            entry = _botDifficultyAdjuster.Adjust(entry);
            rules = new Rules(entry.PlayerCountPerTeam, entry.BotsDifficultySettings, entry.LocalYardModeSettingsOverride);
        }

        Search(arena, new MatchMetadata { MatchType = MatchType.League }, rules);
    }

    public override void FindTournamentMatch(TournamentMetadata tournamentMetadata)
    {
        _scenes.Get(tournamentMetadata.TournamentType, out var arena);
        var rules = _tournamentGameSettingsList.Get(tournamentMetadata.TournamentType, out var entry)
            ? new Rules(entry.PlayerCountPerTeam, entry.BotsDifficultySettings, entry.LocalYardModeSettingsOverride)
            : new Rules();
        var metadata = new MatchMetadata
        {
            Id = tournamentMetadata.Id, MatchType = MatchType.Tournament, TournamentDay = tournamentMetadata.Day,
        };
        Search(arena, metadata, rules);
    }

    public override void CancelMatchmaking()
    {
        // Set before the report, so that listeners to the cancellation already read the new state.
        State = MatchmakingState.NotStarted;
        StopRoutines();
        ReportCanceled();
    }

    public override void LaunchGame(MatchResult? matchResult)
    {
        var game = _gameLauncher.CreateLocalGameWithBots(_rules.PlayerCountPerTeam, SceneInfo.Team);
        game.OnlineScene = SceneInfo.Gameplay;
        game.SummaryScene = SceneInfo.Summary;
        game.MatchMetadata = _matchMetadata;
        game.LocalYardModeSettingsOverride = _rules.YardModeOverride;
        game.BotsDifficultySettings = _rules.BotsDifficulty;
        game.ShowGameStartCutscene = _matchHistory.State.TotalAttempts < AttemptsWithCutscene;
        _gameLauncher.StartLocalServer(game);
    }

    void Search(ScenesInfo arena, MatchMetadata metadata, Rules rules)
    {
        (SceneInfo, _matchMetadata, _rules) = (arena, metadata, rules);
        // Repeating a search that is still running raises no state event, as the value does not
        // change.
        State = MatchmakingState.LookingForMatch;

        // An earlier search that is still waiting would launch a second match.
        StopRoutines();
        var seconds = Device.DevelopmentBuild ? App.Current.Random.Range(1, 3) : App.Current.Random.Range(8, 10);
        this.RunAfter(seconds, () => ReportFound(null));
    }

    sealed record Rules(
        int PlayerCountPerTeam = DefaultPlayersPerTeam,
        BotsDifficultySettings BotsDifficulty = default,
        YardModeSettingsSO? YardModeOverride = null);
}
