/*
 * Builds the totems from the league history and plays a film over them when a new table has been
 * entered. LeagueUpdate redraws everything and, if the monitor has a new entry, prepares
 * _animation and puts the totems in its opening pose. TryToShow then plays it, and
 * OnMainTimeLineEnded drops it and redraws the totems as they now stand. While _isRunning is set,
 * changes of the league are not drawn. The tutorial takes a path of its own, with the default view
 * and no prepared animation.
 */
namespace Zarvel.Game.Competition;

/// <summary>The totems on the menu's pitch, one for each table that the player has entered, and their films.</summary>
public sealed partial class LeagueDisplayManager : BusComponent
{
    public required SceneObject _blockingCanvas;
    public required LeagueDisplayTimeLineController _mainTimeLineController;
    public required LeagueDisplayCameraController _leagueCameraController;
    public required LeagueDisplayTotemController _league_1;
    public required LeagueDisplayTotemController _league_eliminations_2;
    public required LeagueDisplayTotemController _league_2;
    public required LeagueDisplayTotemController _league_eliminations_3;

    [Inject] FirstTimeUserExperience _firstTimeUserExperience = null!;
    [Inject] LeagueHistoryMonitor _leagueMonitor = null!;
    [Inject] LeagueHistoryDataService _leagueHistoryService = null!;
    [Inject] MainClientCameraController _mainCameraController = null!;
    /// <summary>
    /// Set by LeagueUpdate and kept until the film ends, so a redraw before TryToShow restores the
    /// opening pose.
    /// </summary>
    AnimationView? _animation;
    bool _isRunning;

    public bool Init { get; private set; }
    public bool Ready { get; private set; }
    public bool IsAnimationAvailable => _animation is not null;

    /// <summary>
    /// _league_2 gets no history in UpdateView, so it keeps the default view.
    /// </summary>
    LeagueDisplayTotemController[] Displays => [_league_1, _league_eliminations_2, _league_2, _league_eliminations_3];
    LeagueTimelineController Timelines => _mainTimeLineController.LeagueTimeline[0];
    /// <summary>
    /// A negative Place in any entry of this league counts; a Place of 0 does not.
    /// </summary>
    bool IsInFirstLeague => HistoryOf(LeagueType.StreetBraggers).Any(entry => entry.Place < 0);

    protected override void OnStarted()
    {
        _blockingCanvas.Active = false;
        Init = true;

        // The display outlives the rooms around it, so it has to follow a day that ends while the menu is open.
        _leagueMonitor.OnChanged += LeagueManager_OnLeagueChanged;
        LeagueUpdate();
    }

    protected override void OnDestroyed()
    {
        _leagueMonitor.OnChanged -= LeagueManager_OnLeagueChanged;
        base.OnDestroyed();
    }

    [Subscribe]
    public void OnLeagueTutorialShowViewRequest(LeagueTutorialShowViewRequestEvent _)
    {
        UpdateDefaultView();
        TryToShowTutorialView();
    }

    [Subscribe]
    public void LeagueTutorialHideViewRequest(LeagueTutorialHideViewRequestEvent _) => Timelines.OutTimeLine.Active = true;

    public void LeagueManager_OnLeagueChanged() => LeagueUpdate();

    public void TryToShow()
    {
        if (_isRunning || _animation is null)
            return;

        // Clears what an earlier film left on, before Play switches its own timelines and camera
        // on.
        EndCameraControl();
        _blockingCanvas.Active = true;
        Play(_animation);
        _isRunning = true;
    }

    /// <summary>
    /// Unlike TryToShow, it leaves the canvas and _isRunning alone. The monitor is consumed even
    /// when the player is not in the first league.
    /// </summary>
    public void TryToShowTutorialView()
    {
        EndCameraControl();
        if (IsInFirstLeague)
        {
            Play(new(_mainTimeLineController, Timelines, _league_1, LeagueTotemView.DefaultView, SubtimeLineIndex: -1, Tier.None));
            Timelines.TutorialTimeline.Active = true;
        }

        _leagueMonitor.Consume();
    }

    public void OnMainTimeLineEnded()
    {
        EndCameraControl();
        // Both fields are cleared before LeagueUpdate: it returns at once while _isRunning is set,
        // and would draw the opening pose again from a leftover _animation.
        _blockingCanvas.Active = _isRunning = false;
        _animation = null;
        LeagueUpdate();
    }

    void LeagueUpdate()
    {
        if (!Init || _isRunning)
            return;

        // Order matters: defaults first, then the history over them, then the opening pose over
        // that.
        UpdateDefaultView();
        UpdateView();
        if (_firstTimeUserExperience.WasTutorialShown(TutorialIds.MainMenuUITutorial))
            PrepareAnimationLeagueView();
        if (_animation is not null)
            SetView(_animation.TotemView, _animation.LeagueDisplay);
        Ready = true;
    }

    void UpdateDefaultView() => Array.ForEach(Displays, display => SetView(LeagueTotemView.DefaultView, display));

    void UpdateView()
    {
        SetView(PrepareView(SortFirstLeague()), _league_1);
        SetView(PrepareView(HistoryOf(LeagueType.CityOpen)), _league_eliminations_2);
        SetView(PrepareView(HistoryOf(LeagueType.MasterLeague)), _league_eliminations_3);
    }

    void PrepareAnimationLeagueView()
    {
        if (_leagueMonitor.LastAddedHistoryData is not { } entered)
            return;

        if (IsInFirstLeague)
        {
            _animation = PrepareAnimationView(SortFirstLeague(), _leagueMonitor.LastChangedHistoryData, entered);
            Log.Info("<color=red> PrepareAnimationLeagueView </color>");
        }

        // Reached outside the first league too, where the entry is consumed without a film.
        _leagueMonitor.Consume();
    }

    void Play(AnimationView animation)
    {
        SetView(animation.TotemView, animation.LeagueDisplay);
        PrepareCameras();
        animation.TimeLineController.SetTimeLine(animation.SubtimeLineIndex);
        animation.TimeLineController.SceneObject.Active = animation.MainTimeLineController.SceneObject.Active = true;
        // The tier of a prepared film is the index of the entered table: table 1 plays Tier1, and
        // table 0 is None, which plays none.
        animation.LeagueDisplay.SetTimeLine(animation.TierTimeLine);
    }

    void PrepareCameras()
    {
        _mainCameraController.TurnOffCameras();
        _leagueCameraController.Camera.SceneObject.Active = true;
    }

    void EndCameraControl()
    {
        TurnOffTimeLines();
        _leagueCameraController.Camera.SceneObject.Active = false;
        _mainCameraController.TurnOnDefaultCameras();
    }

    void TurnOffTimeLines()
    {
        foreach (var timelines in _mainTimeLineController.LeagueTimeline)
            timelines.SceneObject.Active = timelines.TutorialTimeline.Active = timelines.OutTimeLine.Active = false;
        Array.ForEach(Displays, display => display.SetTimeLine(Tier.None));
    }

    /// <summary>
    /// PrepareView places entries by position, so this order puts table 0 on the first totem.
    /// </summary>
    List<LeagueHistory> SortFirstLeague() => [.. HistoryOf(LeagueType.StreetBraggers).OrderBy(entry => entry.SubLeagueIndex)];

    IEnumerable<LeagueHistory> HistoryOf(LeagueType league) =>
        _leagueHistoryService.LeaguesHistoryData.LeagueHistory.Where(entry => entry.League == league);
}
