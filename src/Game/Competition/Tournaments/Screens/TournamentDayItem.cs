/*
 * Decides from a day's results, its spent matches and the clock what each slot of its column
 * shows. Set draws the heading, stops there if the day has no data or has not begun, and otherwise
 * calls AddSlot and Fill for each match up to MaxMatchesPerDay. Clicks go the other way: a slot's
 * play click reaches the callback from AddPlayListener, its advert click the OnRewardedDayPlay
 * event with this column.
 */
namespace Zarvel.Game.Competition;

/// <summary>One day of the tournament screen: a slot for each of its matches, once it has begun.</summary>
public sealed class TournamentDayItem : Component
{
    public required Label _dayNameText;
    public required Label _totalDayScore;
    public required UICountdownTimer _dayEndTimerText;
    public required Template<TournamentMatchItem> _itemTemplate;
    public required Widget _container;
    public required Widget _emptyDay;
    public required Widget _activeDay;
    public required Graphic _activeDayBackground;
    public required Colour _normalBackgroundColor;
    public required Colour _activeBackgroundColor;

    [Inject] TournamentActivityTracker _tournamentActivityTracker = null!;
    Action? _onPlayCallback;

    /// <summary>The player wants a match of this day for an advert.</summary>
    public event Action<TournamentDayItem>? OnRewardedDayPlay;

    public int DayIndex { get; private set; }
    public DateTime DayStartTimeUtc { get; private set; }
    public TournamentDay? TournamentDay { get; private set; }

    bool IsToday => Tournament.IsCurrentDay(DayStartTimeUtc);

    /// <summary>
    /// Keeps one callback, the last one given. Slots look it up at the click, so it may also be set
    /// after they were made.
    /// </summary>
    public void AddPlayListener(Action callback) => _onPlayCallback = callback;

    public void Set(TournamentDay? day, DateTime dayStartTimeUtc, int dayIndex)
    {
        (TournamentDay, DayStartTimeUtc, DayIndex) = (day, dayStartTimeUtc, dayIndex);
        var preferred = _tournamentActivityTracker.GetPreferredDayToPlay();
        Log.Info($"<color=red>TournamentDayItem -> selectedDay |{preferred?.DayIndex} </color>");
        Log.Info("<color=yellow> TournamentDayItem Set data</color>");
        // The name follows local time: a start at 23:00 UTC on Sunday is called Monday for a
        // player two hours ahead.
        _dayNameText.Text = DaysOfTheWeek.GetName((int)dayStartTimeUtc.ToLocalTime().DayOfWeek);
        _activeDayBackground.Colour = IsToday ? _activeBackgroundColor : _normalBackgroundColor;
        _dayEndTimerText.SceneObject.Active = IsToday;
        _dayEndTimerText.SetEndTime(Tournament.EndOfToday);

        // Today can be played from midnight on, also before the hour at which the tournament began.
        _activeDay.Active = day is not null && (IsToday || dayStartTimeUtc < App.Current.UtcNow);
        _emptyDay.Active = !_activeDay.Active;
        if (!_activeDay.Active)
            return;

        // The day is not null here, since the active state above requires it.
        _totalDayScore.Text = StringFormat.FormatWithCommas(day!.TournamentFame);
        for (var i = 0; i < day.MaxMatchesPerDay; i++)
            Fill(AddSlot(), day, i, isPreferred: day == preferred);
    }

    TournamentMatchItem AddSlot()
    {
        var slot = _itemTemplate.Create(_container.SceneObject);
        slot.AddPlayListener(() => _onPlayCallback?.Invoke());
        slot.OnRewardedAdPlayClick += _ => OnRewardedDayPlay?.Invoke(this);
        return slot;
    }

    /// <summary>
    /// The order of the cases matters, and at most one slot of a day offers an advert. Today with 4
    /// results of 4, the last slot keeps its result and offers another try.
    /// </summary>
    void Fill(TournamentMatchItem slot, TournamentDay day, int index, bool isPreferred)
    {
        var number = index + 1;
        var match = day.MatchData.ElementAtOrDefault(index);
        if (match is not null && IsToday && day.DidCompleteAllMatches() && number == day.MaxMatchesPerDay)
        {
            slot.SetWatchAdToPlayAgain(match, number);
            Log.Info($"<color=red>TournamentDayItem -> {isPreferred} ||dayIndex {DayIndex} </color>");
            OfferAd();
        }
        else if (match is not null)
        {
            slot.Set(match, number);
        }
        else if (index == day.MatchData.Count && (!IsToday || day.DidCompleteAllMatches()))
        {
            // This is the first slot without a result: on an earlier day with 2 results of 4,
            // index 2 gets the advert and index 3 does not.
            slot.SetWatchAdToPlay(number);
            OfferAd();
        }
        else if (index < day.SpentMatches)
        {
            // He has left it, and it has brought nothing.
            slot.Set(new TournamentMatch(), number);
        }
        else
        {
            // Only the next unspent match of today can be played: with 2 of 4 spent, index 2 gets
            // the button and index 3 just a dash.
            slot.SetPlayNow(IsToday && index == day.SpentMatches, isPreferred);
            slot.SetEmpty(number);
        }

        void OfferAd()
        {
            slot.SetNumber(false);
            slot.SetAdButtonState(isPreferred);
        }
    }
}
