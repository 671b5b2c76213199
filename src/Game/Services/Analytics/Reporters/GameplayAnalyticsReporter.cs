/*
 * Turns match events from the bus, and changes of the kill/death ratio, into analytics events and
 * user properties. It remembers only whether a start was reported; other figures are read from the
 * injected trackers when an event arrives. Reports on the match as a whole go through
 * ReportOfThisMatch, which adds the match number and attempt. Won or lost depends on the local
 * player's team, so those events are skipped until he is known.
 */
using Parameters = System.Collections.Generic.Dictionary<string, object?>;

namespace Zarvel.Game.Services;

/// <summary>Reports the course of a match, and the local player's kills, deaths and purchases in it.</summary>
public sealed class GameplayAnalyticsReporter : LocalPlayerReporter
{
    const string EnemyBotsDifficulty = "EnemyBotsDifficulty";

    /// <summary>
    /// May be absent; the launch and fake game events are then left out.
    /// </summary>
    [Inject] readonly GameLaunchSettings? _gameLaunchSettings = null;
    [Inject] readonly IMatchHistory _matchHistory = null!;
    [Inject] readonly KillDeathRatioTracker _killDeathRatioTracker = null!;
    [Inject] readonly LastMatchKillDeathRatioTracker _lastMatchKillDeathRatioTracker = null!;
    [Inject] readonly GameplayBotsDifficultyManager _botsDifficultyManager = null!;

    bool _gameStartReported;

    public override void Initialize()
    {
        base.Initialize();
        _killDeathRatioTracker.OnChange += OnKillDeathRatioChanged;
        if (_gameLaunchSettings is not null)
            Analytics.Event(AnalyticsEvent.LaunchGameComplete, "Scene", _gameLaunchSettings.OnlineScene);
    }

    public override void Dispose()
    {
        base.Dispose();
        // This is a plain C# event, so it must be released by hand, or the tracker would go on
        // calling a disposed reporter.
        _killDeathRatioTracker.OnChange -= OnKillDeathRatioChanged;
    }

    [Subscribe]
    public void OnItemBoughtEvent(ItemBoughtEvent e) =>
        Analytics.Event(AnalyticsEvent.BuyItemInGame, new Parameters { ["Id"] = e.ItemId, ["Type"] = e.ItemType.ToString() });

    [Subscribe]
    public void OnLocalEquipPerkRequestEvent(LocalEquipPerkRequestEvent e) =>
        Analytics.Event(AnalyticsEvent.PerkEquippedInGame, "PerkType", e.PerkToEquipp.ToString());

    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e)
    {
        // The first round start heard counts as the match's start even if it does not begin the
        // game; later ones count only if they do. With BeginsGame false, false, true, the first
        // and third are reported.
        if (_gameStartReported && !e.BeginsGame)
            return;

        _gameStartReported = true;
        ReportOfThisMatch(AnalyticsEvent.MatchStart, new()
        {
            [EnemyBotsDifficulty] = _botsDifficultyManager.GetEnemyBotsDifficulty(),
            ["LastMatchKillDeathRatio"] = _lastMatchKillDeathRatioTracker.LastMatchKillDeathRatio,
        });
    }

    [Subscribe]
    public void OnLocalGrenadeUsedEvent(LocalGrenadeUsedEvent e) =>
        Analytics.Event(AnalyticsEvent.UseGrenadeInGame, "GrenadeType", e.Grenade.ToString());

    [Subscribe]
    public void OnPlayerKilledEvent(PlayerKilledEvent e)
    {
        // The same check with the ids swapped tells a kill from a death. A player who kills
        // himself causes neither, since the two ids must differ.
        if (IsLocalAgainst(e.KillerNetId, e.VictimNetId))
            Analytics.Event(AnalyticsEvent.Kill);
        else if (IsLocalAgainst(e.VictimNetId, e.KillerNetId))
            Analytics.Event(AnalyticsEvent.Death);
    }

    [Subscribe]
    public void OnBotsDifficultyChangedEvent(BotsDifficultyChangedEvent e) =>
        Analytics.SetUserProperty(EnemyBotsDifficulty, _botsDifficultyManager.GetEnemyBotsDifficulty());

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e)
    {
        Parameters round = new() { ["Round"] = e.Round, ["OverTime"] = e.OverTime, ["WinnerTeamId"] = e.WinnerTeamId };
        Analytics.Event(AnalyticsEvent.RoundEnded, round);
        // Team 0 stands for no winner, so this case comes first and needs no local player.
        if (e.WinnerTeamId == 0)
            Analytics.Event(AnalyticsEvent.Break);
        else if (LocalPlayer is not null)
            Analytics.Event(e.WinnerTeamId == LocalPlayer.TeamId ? AnalyticsEvent.RoundWon : AnalyticsEvent.RoundLost);
    }

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        ReportOfThisMatch(AnalyticsEvent.MatchEnd, new()
        {
            [EnemyBotsDifficulty] = _botsDifficultyManager.GetEnemyBotsDifficulty(),
            ["KillDeathRatio"] = _killDeathRatioTracker.KillDeathRatio,
        });
        if (_gameLaunchSettings is { MatchMetadata.FakeGame: true })
            Analytics.Event(AnalyticsEvent.FakeGameFinished);
        // MatchEnd is already sent by now; only the result and the stats need his team.
        if (LocalPlayer is not { TeamId: var team })
            return;

        Analytics.Event(team == e.WinnerTeamId ? AnalyticsEvent.MatchWon : AnalyticsEvent.MatchLost);
        // The blue zones are team 1's. With 3 blue and 2 red, a player of team 1 reports 3 against
        // 2, and one of the other team 2 against 3.
        ReportOfThisMatch(AnalyticsEvent.MatchEndStats, new()
        {
            ["Kills"] = _killDeathRatioTracker.TotalKills,
            ["Deaths"] = _killDeathRatioTracker.TotalDeaths,
            ["TeamScore"] = team == 1 ? e.TeamBlueZones : e.TeamRedZones,
            ["OpposingTeamScore"] = team == 1 ? e.TeamRedZones : e.TeamBlueZones,
        });
    }

    void OnKillDeathRatioChanged()
    {
        var ratio = _killDeathRatioTracker.KillDeathRatio;
        // The event records each change, while the property below holds the latest ratio.
        ReportOfThisMatch(AnalyticsEvent.KillDeathRatio, new() { ["KillsDeathRatio"] = ratio });
        Analytics.SetUserProperty("KillDeathRatio", ratio);
    }

    void ReportOfThisMatch(string name, Parameters details)
    {
        var history = _matchHistory.State;
        Parameters match = new() { ["MatchNumber"] = history.TotalMatches, ["Attempt"] = history.TotalAttempts };
        // ToDictionary throws on a repeated key, so the details must not contain MatchNumber or
        // Attempt.
        Analytics.Event(name, match.Concat(details).ToDictionary());
    }
}
