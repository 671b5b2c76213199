/*
 * Builds a column for each day of the tournament given to Set, and starts its matches. Set has to
 * come before OnStarted, which takes the closing time and the choice between play and retry button
 * from the tournament. Free matches go from OnPlayClick straight to PlayDay. Those for an advert,
 * from the retry button or a column, pass through Replay, which explains the advert the first time
 * and otherwise goes to PlayByAd. Both ways end in PlayDay, which creates the matchmaking settings
 * and loads the next scene.
 */
namespace Zarvel.Game.Competition;

/// <summary>Where a tournament is played: its days with their matches, the player's cup, and the way into the next match.</summary>
public sealed class TournamentActivity : Component, IFrameStep
{
    public const string Path = "UI/Activities/TournamentActivity";

    const string FirstTimeAdDoneKey = "FirstTimeAdDone";
    const string FirstTimeRulesDoneKey = "FirstTimeRulesDone";
    const string AdLocation = "TournamentActivity";

    public required Template<TournamentDayItem> _itemTemplate;
    public required Widget _container;
    public required Label _totalScore;
    public required Label _tournamentPlace;
    public required Label _tournamentName;
    public required Button _playButton;
    public required Button _retryButton;
    public required Button _rankingButton;
    public required Picture _cupImage;
    public required Sprite _cupGoldSprite;
    public required Sprite _cupSilverSprite;
    public required Sprite _cupWhiteSprite;

    [Inject] ActivityManager _activityManager = null!;
    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] LeagueAndTournamentNamesSO _leagueNames = null!;
    [Inject] Context _instantiator = null!;
    [Inject] Activity _activity = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] RewardedAdManager _rewardedAdManager = null!;
    [Inject] TournamentActivityTracker _tournamentTracker = null!;
    [Inject] RankLists _rankLists = null!;
    LeagueEliminations? _tournament;
    TournamentDay? _selectedDayToPlay;
    /// <summary>
    /// MaxValue keeps FrameStep from closing the screen until WaitForDayEnd has set a real time.
    /// </summary>
    DateTime _closesAt = DateTime.MaxValue;

    public static bool FirstTimeAdDone => Preferences.IsMarked(FirstTimeAdDoneKey);
    public static bool FirstTimeRulesDone => Preferences.IsMarked(FirstTimeRulesDoneKey);

    static DateTime Now => App.Current.UtcNow;

    protected override void OnStarted()
    {
        _playButton.Clicked += OnPlayClick;
        _playButton.TakesDoubleClicks = false;
        _retryButton.Clicked += OnRetryClick;
        _rankingButton.Clicked += ShowTournamentRanking;
        // Read once, so the same day stays selected while the screen is open. Null leaves both
        // buttons hidden.
        _selectedDayToPlay = _tournamentTracker.GetPreferredDayToPlay();
        if (_tournament is null && Device.DevelopmentBuild)
            Set(MadeUpTournament());
        _rewardedAdManager.RequestAd();
        if (_tournament is not null)
            WaitForDayEnd(_tournament);
        if (!FirstTimeRulesDone)
            Run(ShowFirstTimeExperience());
        RefreshPlayButtons();
    }

    public void FrameStep()
    {
        if (Now >= _closesAt)
            _activity.Finish();
    }

    /// <summary>
    /// Adds columns without removing earlier ones, so call it once for each screen.
    /// </summary>
    public void Set(LeagueEliminations tournament)
    {
        _tournament = tournament;
        _tournamentName.Text = _leagueNames.GetTournament(tournament.LeagueType);
        _totalScore.Text = StringFormat.FormatWithCommas(tournament.TournamentFame);
        for (var day = 0; day < tournament.TournamentDayCount; day++)
        {
            var column = _instantiator.Create(_itemTemplate, _container.SceneObject);
            column.AddPlayListener(OnPlayClick);
            // DayData may be shorter than the tournament: with 4 days and 2 entries, days 2 and 3
            // get null and their columns show as empty.
            column.Set(tournament.DayData.ElementAtOrDefault(day), tournament.GetDayStartUtcTime(day), day);
            column.OnRewardedDayPlay += DayItem_OnRewardedDayPlay;
        }

        // The columns stand already at this point; without a row for the player only the cup and
        // the place are left unset.
        if (tournament.GetRankForPlayer(_userRepresentation.User.Id) is not { } own)
        {
            Log.Error("Our user not found in the tournament ranking.");
            return;
        }

        SetCup(own.Ranking.Rank);
    }

    void SetCup(int place)
    {
        _cupImage.Sprite = place switch { 1 => _cupGoldSprite, 2 => _cupSilverSprite, _ => _cupWhiteSprite };
        // First and second place are told by the cup alone. Third place gets the white cup and its
        // number.
        _tournamentPlace.Text = place >= 3 ? StringFormat.FormatWithCommas(place) : "";
    }

    /// <summary>The columns are filled once, so the screen closes with the day, and with its cycle.</summary>
    void WaitForDayEnd(Tournament tournament)
    {
        // The earlier of the two counts: if the cycle ends at 18:00 today, the screen closes then
        // and not at the end of the day.
        _closesAt = Tournament.EndOfToday < tournament.EndDateUtc ? Tournament.EndOfToday : tournament.EndDateUtc;
        Log.Info($"Auto close tournament activity in: {_closesAt - Now}");
    }

    IEnumerator<Wait> ShowFirstTimeExperience()
    {
        yield return Wait.FrameEnd;
        foreach (var path in (string[])[TournamentRulesActivity.PrizesPath, TournamentRulesActivity.Path])
        {
            var screen = _activityManager.Create(path);
            // Holds the loop, so the rules open only after the prizes screen has finished.
            yield return Wait.Until(() => screen.State == ActivityState.Finished);
        }

        // Set only after both screens have finished, so a run that was cut short starts over the
        // next time.
        Preferences.Mark(FirstTimeRulesDoneKey);
    }

    void RefreshPlayButtons()
    {
        _playButton.Active = _retryButton.Active = false;
        if (_selectedDayToPlay is not { } day || _tournament is null)
            return;

        // Equal values mean retry: today with all matches done (true, true), or an earlier day
        // with matches left (false, false). Today with matches left (true, false) gives the play
        // button.
        _retryButton.Active = Tournament.IsCurrentDay(_tournament.GetDayStartUtcTime(day.DayIndex)) == day.DidCompleteAllMatches();
        _playButton.Active = !_retryButton.Active;
    }

    void ShowTournamentRanking()
    {
        if (_tournamentManager.CurrentlySelectedTournament is LeagueEliminations selected)
            _rankLists.Open(selected);
    }

    void OnPlayClick()
    {
        if (_selectedDayToPlay is { } day)
            PlayDay(day.DayIndex, rewarded: false);
    }

    /// <summary>
    /// The day is not null here, because RefreshPlayButtons shows the retry button only when a day
    /// is selected.
    /// </summary>
    void OnRetryClick() => Replay(_selectedDayToPlay!.DayIndex);

    void DayItem_OnRewardedDayPlay(TournamentDayItem column) => Replay(column.DayIndex);

    void Replay(int day)
    {
        if (FirstTimeAdDone)
            PlayByAd(day);
        else
            ShowFirstAd(day);
    }

    void ShowFirstAd(int day)
    {
        _activityManager.Create<TournamentImproveWorstAdActivity>(TournamentImproveWorstAdActivity.Path)
            .AddWathAdListener(() => PlayByAd(day));
        // Marked as soon as the explanation opens, not when it is answered, so a player who goes
        // back from it comes straight to PlayByAd the next time.
        Preferences.Mark(FirstTimeAdDoneKey);
    }

    /// <summary>Where no advert can be had, the match is free.</summary>
    void PlayByAd(int day)
    {
        // The match counts as rewarded on both branches, so the analytics event says so even when
        // no advert was shown.
        if (_rewardedAdManager.Loaded)
            _rewardedAdManager.ShowAd(AdLocation, () => PlayDay(day, rewarded: true));
        else
            PlayDay(day, rewarded: true);
    }

    void PlayDay(int day, bool rewarded)
    {
        if (_tournament is not { } cup)
        {
            Log.Error("Not able to start. Tournament not set.");
            return;
        }

        Analytics.Event(AnalyticsEvent.PlayTournament, new Dictionary<string, object?> { ["Day"] = day, ["Rewarded"] = rewarded });
        // Carries the tournament and the day over to matchmaking, so it has to exist before the
        // scene loads.
        MatchmakingSettings.CreateInstance(
            MatchmakingType.Tournament, new TournamentMetadata(cup.Id, cup.TournamentType, cup.LeagueType, day));
        Scenes.Load(ScenePaths.Matchmaking);
    }

    /// <summary>For a developer who opens the screen by itself.</summary>
    LeagueEliminations MadeUpTournament() => new()
    {
        StartDateTimeUTCLong = Now.AddDays(-1).ToFileTimeUtc(),
        EndDateTimeUTCLong = Now.AddDays(3).ToFileTimeUtc(),
        RankingList = [new() { User = _userRepresentation.User, Ranking = { Rank = 7, Stats = { Fame = 1200 } } }],
        DayData = [MadeUpDay(0, 410, 290, 180), MadeUpDay(1, 320)],
    };

    /// <summary>
    /// Attempts follow from the results: three fames give 3 attempts of 4, so one match is left to
    /// play.
    /// </summary>
    static TournamentDay MadeUpDay(int index, params int[] fames) => new()
    {
        DayIndex = index, MaxMatchesPerDay = 4, Attempts = fames.Length,
        MatchData = [.. fames.Select(fame => new TournamentMatch { Fame = fame })],
    };
}
