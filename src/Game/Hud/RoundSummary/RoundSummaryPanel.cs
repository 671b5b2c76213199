/*
 * Plays the break's summary each time the panel is enabled. AnimateState takes each side's old and
 * new zone count, puts its avatars in the group for the old one, and fades the line in as the text
 * goes. The sides whose count changed then jump one after the other, and only at the end do the
 * bars grow. The zone counts outlive the break, as they are the next one's starting point.
 */
namespace Zarvel.Game.Hud;

/// <summary>When a round's time is up: both sides jump from where their fronts stood at the last break to where they stand now.</summary>
public sealed class RoundSummaryPanel : Component
{
    const float LineFadeSeconds = 0.5f;
    const float SecondsBetweenSides = 0.6f;
    const float JumpHeight = 40, JumpSeconds = 0.5f, SecondsBetweenJumps = 0.2f;

    public required Widget _parentRectTransform, _blueTeamProgressRectTransform, _redTeamProgressRectTransform;
    /// <summary>The group at n stands where that side's front is when it holds n zones.</summary>
    public required RoundSummaryAvatarGroup[] _avatarGroupsBlue, _avatarGroupsRed;
    public required Widget _yardZonesCanvasGroup, _breakText;
    public UIFillImageTimer? _uiFillImage;
    public float _breakTextDuration = 2;
    public int _yardPointCount = 7;
    [Inject] YardModeManager _yardModeManager = null!;
    [Inject] TeamManager _teamManager = null!;
    readonly List<User> _blueTeamUsers = [], _redTeamUsers = [];
    /// <summary>
    /// Hold the last break's counts until TakeSide replaces them; 0 before the first.
    /// </summary>
    int _blueZoneCount, _redZoneCount;

    protected override void OnCreated() => ShowBars(animate: false);

    protected override void OnEnabled() => Run(AnimateState());

    // A break that ends early leaves nobody in the air for the next one.
    protected override void OnDisabled() => Tween.Kill(this, complete: true);

    IEnumerator<Wait> AnimateState()
    {
        _uiFillImage?.Set(_yardModeManager.RoundSummaryTime);
        _uiFillImage?.StartTimer();
        (_yardZonesCanvasGroup.Alpha, _breakText.Active) = (0, true);
        yield return Wait.Frame;

        var blue = TakeSide(LocalSide.Team, _blueTeamUsers, _avatarGroupsBlue, ref _blueZoneCount);
        var red = TakeSide(LocalSide.Team.Opposite(), _redTeamUsers, _avatarGroupsRed, ref _redZoneCount);
        // The fade is centred on the end of the text: with 2 seconds of text it runs from about
        // 1.75 to 2.25.
        _yardZonesCanvasGroup.FadeTo(1, LineFadeSeconds).With(Ease.OutSine).InRealTime().After(_breakTextDuration - LineFadeSeconds / 2);
        yield return Wait.Frame;
        yield return Wait.RealSeconds(_breakTextDuration);
        _breakText.Active = false;

        // Who has lost ground makes room first.
        var (first, second) = blue.Before + red.Now > _yardPointCount ? (blue, red) : (red, blue);
        // With 7 points, blue's old 4 and red's new 4 make 8, so red needs ground where blue still
        // stands and blue goes first. A side with an unchanged count stays put.
        if (first.Moves)
            yield return Wait.For(Run(Move(first)));
        if (second.Moves)
        {
            yield return Wait.RealSeconds(SecondsBetweenSides);
            yield return Wait.For(Run(Move(second)));
        }
        // The counts are new since TakeSide, but the bars keep their old width until the jumps are
        // over.
        ShowBars(animate: true);
    }

    Front TakeSide(Ownership team, List<User> users, RoundSummaryAvatarGroup[] groups, ref int zoneCount)
    {
        // Reads the old count into Before, so it has to come before the field is overwritten.
        var front = new Front(users, groups, Before: zoneCount, Now: _yardModeManager.GetTeamZonesCount(team));
        zoneCount = front.Now;
        RefreshUserLists(team, users);
        // Show adds to a group's items, so without this the last break's avatars would be listed a
        // second time.
        HideAllAvatarGroups(groups);
        ShowAvatars(users, groups, front.Before);
        return front;
    }

    /// <summary>From all players, since only a server has the teams' own lists.</summary>
    void RefreshUserLists(Ownership team, List<User> resultList)
    {
        resultList.Clear();
        resultList.AddRange(
            _teamManager.Players.Values.Where(player => player.Team == team).Select(player => player.Identity.UserIdentity).OfType<User>());
    }

    static void HideAllAvatarGroups(RoundSummaryAvatarGroup[] avatarGroups) => Array.ForEach(avatarGroups, group => group.Hide());

    /// <summary>
    /// The zone count is the index itself, so the array needs a group at 0 and at each count that a
    /// side can reach.
    /// </summary>
    static void ShowAvatars(List<User> userList, RoundSummaryAvatarGroup[] avatarGroups, int avatarGroupIndex) =>
        avatarGroups[avatarGroupIndex].Show(userList);

    IEnumerator<Wait> Move(Front front)
    {
        // Runs as soon as Move is called, since only the method below is an iterator. The two
        // groups must differ, or the users would be added twice to the same one; the check of
        // Moves sees to that.
        ShowAvatars(front.Users, front.Groups, front.Now);
        return AnimateAvatarsGoingToNext(front.Groups[front.Before], front.Groups[front.Now]);
    }

    IEnumerator<Wait> AnimateAvatarsGoingToNext(RoundSummaryAvatarGroup from, RoundSummaryAvatarGroup to)
    {
        // The landing slots are active but unseen, and their screen positions are read only after
        // the two frames below.
        to.SetItemsCanvasGroupAlpha(0);
        yield return Wait.Frame;
        yield return Wait.Frame;

        var jumps = Tween.Sequence(this);
        // Both groups were filled from the same list, so the pairs are the same user. The third
        // jumper starts at 0.4 seconds, before the second has landed.
        foreach (var (i, (jumper, landing)) in from.UserItems.Zip(to.UserItems).Index())
            jumps.Insert(i * SecondsBetweenJumps, Jump(jumper.BreakAvatar.RectTransform, landing.BreakAvatar.RectTransform));
        yield return Wait.For(jumps.Call(from.Hide).InRealTime());
    }

    static Tween Jump(Widget jumper, Widget landing)
    {
        // Screen distance is brought back to the widget's own units, in which Position is set.
        var way = (landing.ScreenPosition - jumper.ScreenPosition) / jumper.ScaleFactor;
        // The height is 0 at both ends and JumpHeight halfway: 40 * 4 * 0.5 * 0.5 = 40. On landing
        // the jumper vanishes, returns to its slot for later use, and the landing slot appears in
        // its place.
        return Tween.Progress(share => jumper.Position = way * share + new Vector2(0, JumpHeight * 4 * share * (1 - share)), JumpSeconds)
            .With(Ease.InOutSine)
            .OnDone(() => (jumper.Position, jumper.Alpha, landing.Alpha) = (Vector2.Zero, 0, 1));
    }

    void ShowBars(bool animate)
    {
        Show(_blueTeamProgressRectTransform, _blueZoneCount);
        Show(_redTeamProgressRectTransform, _redZoneCount);

        void Show(Widget bar, float zones) =>
            ZoneBars.SetHorizontalSizePercentage(bar, _parentRectTransform, zones / _yardPointCount, animate);
    }

    /// <summary>A side, with the zones that it held at the last break and holds now.</summary>
    sealed record Front(List<User> Users, RoundSummaryAvatarGroup[] Groups, int Before, int Now)
    {
        public bool Moves => Before != Now;
    }
}
