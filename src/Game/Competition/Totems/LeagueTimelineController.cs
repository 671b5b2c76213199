namespace Zarvel.Game.Competition;

/// <summary>The league display's films; each plays while its object is active.</summary>
public sealed class LeagueTimelineController : Component
{
    public required SceneObject[] _timelines;
    public required SceneObject TutorialTimeline;
    public required SceneObject OutTimeLine;

    /// <summary>Plays that film from its start; any other index plays none.</summary>
    public void SetTimeLine(int index)
    {
        TurnOffTimelines();
        _timelines.ElementAtOrDefault(index)?.Active = true;
    }

    public void TurnOffTimelines() => Array.ForEach(_timelines, timeline => timeline.Active = false);
}

/// <summary>Holds the league display's sets of films.</summary>
public sealed class LeagueDisplayTimeLineController : Component
{
    public required LeagueTimelineController[] LeagueTimeline;
}

/// <summary>Holds the league display's own camera.</summary>
public sealed class LeagueDisplayCameraController : Component
{
    public required VirtualCamera Camera { get; init; }
}
