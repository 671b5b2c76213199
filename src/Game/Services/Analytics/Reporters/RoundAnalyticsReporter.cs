/*
 * Runs a stopwatch from round start to round end, and reports it only if the local player's team
 * won by scoring after more than five seconds.
 */
namespace Zarvel.Game.Services;

/// <summary>Reports how long the local player's team took to score.</summary>
public sealed class RoundAnalyticsReporter : LocalPlayerReporter, ITick
{
    const float ShortestRoundSeconds = 5;

    float _roundTime;
    bool _roundInProgress;

    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e) => (_roundInProgress, _roundTime) = (true, 0);

    public void Tick()
    {
        if (_roundInProgress)
            _roundTime += Time.Delta;
    }

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e)
    {
        var scored = e.RoundEndReason == RoundEndReason.Score && e.WinnerTeamId == LocalPlayer?.TeamId;
        if (scored && _roundInProgress && _roundTime > ShortestRoundSeconds)
            Analytics.Event(AnalyticsEvent.RoundTimeToScore, "Time", _roundTime);
        // Cleared whatever the outcome, so the pause between rounds adds no time and a repeated
        // end reports nothing.
        _roundInProgress = false;
    }
}
