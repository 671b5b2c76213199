namespace Zarvel.Game.Competition;

// The climb: the player's row goes back to its old place, lifts off, and lands where the table has it now.
public sealed partial class LeagueRankListActivity
{
    const float LiftedScale = 1.3f;
    const float MoveSeconds = 0.2f;
    const float TravelSeconds = 0.5f;
    const float HoverSeconds = 0.3f;
    const float ShakeSeconds = 0.3f, ShakeStrength = 4, ShakeVibrato = 12;
    const float LookAheadSeconds = 3;

    Routine? _climb;
    bool _skipped;

    bool IsClimbing => _climb is { IsDone: false };

    protected override void OnEnabled() => Controls.FingerClick += OnFingerClick;

    protected override void OnDisabled() => Controls.FingerClick -= OnFingerClick;

    void OnFingerClick(Finger finger)
    {
        if (IsClimbing)
            _activity.Back();
    }

    public void AnimateRankUp(PlayerRankingData playerRankingDataFrom, float delay)
    {
        if (_items.Find(item => item.PlayerRankingData.User.Id == playerRankingDataFrom.User.Id) is { } climber)
            _climb = Run(PlayUnlessSkipped(AnimateRankUpRoutine(climber, playerRankingDataFrom, delay)));
    }

    /// <summary>A skipped climb still goes through all its steps, in no time, and so ends like one that was watched.</summary>
    IEnumerator<Wait> PlayUnlessSkipped(IEnumerable<Tween> steps)
    {
        foreach (var step in steps)
        {
            while (!step.IsDone && !_skipped)
                yield return Wait.Frame;
            step.Kill(complete: true);
        }
    }

    IEnumerable<Tween> AnimateRankUpRoutine(LeagueRankListItem climber, PlayerRankingData from, float delay)
    {
        var (now, index, row) = (climber.PlayerRankingData, _items.IndexOf(climber), climber.RectTransform);
        var authoredSize = row.Size;
        _scrollRect.Enabled = false;
        RemoveItemAndAdjustRanks(climber);
        Seat(climber, new() { User = now.User, Ranking = from.Ranking });
        _scrollRect.CentreOn(row);
        yield return Tween.Sequence(this).Wait(delay);

        var oldGap = PlaceholderBefore(row, row.Extent.Y);
        RemoveItemAndAdjustRanks(climber);
        row.FloatOver(_scrollRect.Parent!);
        _rankUpSoundEmitter.Play();
        yield return row.ScaleTo(LiftedScale, MoveSeconds).With(Ease.OutSine);

        var overtaken = _items.ElementAtOrDefault(index)?.RectTransform ?? oldGap;
        yield return Tween.Sequence(this)
            .Append(ScrollTo(overtaken, TravelSeconds))
            .Join(Tween.To(() => climber.VisibleFame, climber.SetVisibleFame, now.Ranking.Stats.Fame, TravelSeconds).With(Ease.OutSine))
            .Wait(HoverSeconds);

        var newGap = PlaceholderBefore(overtaken, 0);
        yield return Tween.Sequence(this)
            .Append(oldGap.ResizeTo(newGap.Size, MoveSeconds).With(Ease.InOutSine))
            .Join(newGap.ResizeTo(oldGap.Size, MoveSeconds).With(Ease.InOutSine));

        yield return Tween.Sequence(this)
            .Append(Tween.To(() => row.ScreenPosition, row.PlaceAt, newGap.ScreenPosition, MoveSeconds).With(Ease.InOutSine))
            .Join(row.ScaleTo(1, MoveSeconds).With(Ease.InSine));

        Shake(_scrollRect);
        oldGap.Active = newGap.Active = false;
        oldGap.SceneObject.Destroy();
        newGap.SceneObject.Destroy();
        row.SceneObject.Parent = Container.SceneObject;
        (row.IgnoresLayout, row.Position, row.Size) = (false, default, authoredSize);
        climber.ShowAdvancingArrow(true);
        Seat(climber, now);
        _scrollRect.Enabled = true;
        LookAtNextRival(now.Ranking.Rank);
    }

    void Seat(LeagueRankListItem item, PlayerRankingData data)
    {
        item.Set(data);
        AddItemAndAdjustRanks(item);
        OrderItemTransforms();
    }

    void RemoveItemAndAdjustRanks(LeagueRankListItem item)
    {
        var index = _items.IndexOf(item);
        _items.RemoveAt(index);
        ShiftRanks(index, -1);
    }

    /// <summary>The row takes the place of the one that shows its rank, or the end of the list if none does.</summary>
    void AddItemAndAdjustRanks(LeagueRankListItem item)
    {
        var index = _items.Count(other => other.VisibleRank < item.VisibleRank);
        ShiftRanks(index, +1);
        _items.Insert(index, item);
    }

    void ShiftRanks(int firstIndex, int places) => _items[firstIndex..].ForEach(item => item.SetVisibleRank(item.VisibleRank + places));

    Widget PlaceholderBefore(Widget row, float height)
    {
        var placeholder = Container.SceneObject.Add(new Widget(At.Sized(h: height)).Named("Placeholder"));
        placeholder.SceneObject.SiblingIndex = row.SceneObject.SiblingIndex;
        return placeholder;
    }

    void LookAtNextRival(int rank)
    {
        if (rank <= LeagueRankListItem.AdvancingPlaces || _items.Find(item => item.VisibleRank == rank - 1) is not { } rival)
            return;

        var look = ScrollTo(rival.RectTransform, LookAheadSeconds);
        _scrollRect.Scrolled += _ => look.Kill();
    }

    Tween ScrollTo(Widget row, float seconds) => _scrollRect.ScrollTo(_scrollRect.ValueCentring(row), seconds).With(Ease.InOutSine);

    static void Shake(Widget widget)
    {
        var rest = widget.Position;
        Tween.Progress(share => widget.Position = rest + Swing(share) * (1 - share), ShakeSeconds, widget).With(Ease.Linear);

        static Vector2 Swing(float share) =>
            ShakeStrength * new Vector2(float.SinPi(share * ShakeVibrato * 0.7f), float.SinPi(share * ShakeVibrato));
    }
}
