/*
 * Draws a limited-zone match as two rows of tiles and two timers. Ownership events recount each
 * side's zones and refill the rows. Timer events write the seconds and, in the attack phase,
 * enlarge the threatened side's timer and, with _useBounce, pulse it near the end. _teamUpdating,
 * _changedTeam and _bouncing remember the current emphasis, so that repeated timer events do not
 * restart it; a change to any phase but Attack resets them.
 */
namespace Zarvel.Game.Hud;

/// <summary>The limited-zone mode: the zones of each side, and both take-over timers, of which the threatened one stands out.</summary>
public sealed class UIZonesPanel : BusComponent
{
    const int LastSeconds = 5;
    const float BounceStepSeconds = 0.3f;

    public required Template<UiPillartItem> _tileTemplate;
    public required Widget _zonesLeft, _zonesRight;
    public required Label _team1Timer, _team2Timer;
    public required Widget _team1TimerParent, _team2TimerParent;
    public float _changeTakeOverTimer = 0.3f;
    public float _teamOvertakeSize = 1.2f;
    public float _bounceSize = 1.2f;
    public bool _useBounce;
    readonly List<UiPillartItem> _zonesPogressLeft = [];
    readonly List<UiPillartItem> _zonesPogressRight = [];
    TerritoryLimitedZoneModeManager _zoneManager = null!;
    /// <summary>
    /// The team that takes over, as last emphasised; the timer that stands out is the other team's.
    /// </summary>
    Ownership _teamUpdating;
    Widget? _bouncing;
    /// <summary>
    /// Holds bounces back until the rescaling is done, since Bounce takes its resting size from the
    /// target's scale at that moment.
    /// </summary>
    bool _changedTeam;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        UpdateProgress();
        ChangeHierarchyPostion(e.TeamId);
    }

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e) => UpdateProgress();

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        if (e.GamePhase != GamePhase.Attack)
            ResetData();
    }

    [Subscribe]
    public void OnZoneTimerUpdated(ZoneTimerUpdatedEvent e)
    {
        // Rounded once for both uses, so the label and the last-seconds test agree: 5.4 reads 5
        // and already counts as within LastSeconds.
        var (team1, team2) = (Maths.RoundToInt(e.Team1Timer), Maths.RoundToInt(e.Team2Timer));
        _team1Timer.Set(team1);
        _team2Timer.Set(team2);
        if (_zoneManager.Phase != GamePhase.Attack)
            return;

        if (e.TeamTakingOver != _teamUpdating)
            Emphasise(e.TeamTakingOver);
        if (!_changedTeam && _useBounce)
            EvaluateLastSekundAnimations(team1, team2);
    }

    public void UpdateProgress()
    {
        var (own, other) = LocalSide.Sort(ZonesOf(Ownership.Team1), ZonesOf(Ownership.Team2));
        // On a team 1 player's screen own tiles get 1 and the others -1; for team 2 it is the
        // reverse, so team 1's zones carry 1 on both.
        var sign = LocalSide.Team == Ownership.Team1 ? 1 : -1;
        // Filled from its last tile backwards: with 4 tiles and 3 own zones, tiles 3, 2 and 1 are
        // on and tile 0 is off.
        Fill(Enumerable.Reverse(_zonesPogressLeft), own, sign);
        Fill(_zonesPogressRight, other, -sign);
    }

    public void ChangeHierarchyPostion(int localTeamindex)
    {
        // Only for team 2 is the order changed, which puts its own timer first.
        if (localTeamindex == 2)
            (_team2TimerParent.SceneObject.SiblingIndex, _team1TimerParent.SceneObject.SiblingIndex) = (0, 1);
    }

    public void EvaluateLastSekundAnimations(int team1Time, int team2time)
    {
        if (_teamUpdating == Ownership.Team2 && team1Time <= LastSeconds)
            Bounce(_team1TimerParent);
        if (_teamUpdating == Ownership.Team1 && team2time <= LastSeconds)
            Bounce(_team2TimerParent);
    }

    public void Bounce(Widget target)
    {
        // A restart on each timer event would take a scale in mid-pulse as the new resting size.
        if (_bouncing == target)
            return;

        KillTweensBounce();
        _bouncing = target;
        // Repeats until killed. Both scales are worked out here, before the first step runs: a
        // timer resting at 1.2 swells to 1.44 with the default _bounceSize and returns to 1.2.
        Tween.Sequence(target)
            .Wait(BounceStepSeconds)
            .Append(target.ScaleTo(target.Scale * _bounceSize, BounceStepSeconds))
            .Append(target.ScaleTo(target.Scale, BounceStepSeconds))
            .Loops(-1);
    }

    public void KillTweensBounce()
    {
        _bouncing = null;
        Tween.Kill(_team1TimerParent);
        Tween.Kill(_team2TimerParent);
    }

    public void ResetData()
    {
        // Ends the endless bounce first, or it would work against the return to size 1 below.
        KillTweensBounce();
        (_teamUpdating, _changedTeam) = (Ownership.Neutral, false);
        Raise(_team1TimerParent, false);
        Raise(_team2TimerParent, false);
    }

    protected override void OnCreated()
    {
        // The order matters: InitZones reads the manager, and UpdateProgress fills the tiles that
        // InitZones makes.
        _zoneManager = Scenes.Find<TerritoryLimitedZoneModeManager>()!;
        InitZones(_zonesLeft, _zonesPogressLeft);
        InitZones(_zonesRight, _zonesPogressRight);
        UpdateProgress();
        base.OnCreated();
    }

    /// <summary>
    /// Each side gets a tile for every zone, since one side may hold them all.
    /// </summary>
    void InitZones(Widget parent, List<UiPillartItem> progress) =>
        progress.AddRange(_zoneManager.Zones.Select(_ => _tileTemplate.Create(parent.SceneObject)));

    int ZonesOf(Ownership team) => _zoneManager.Zones.Count(zone => zone.Ownership == team);

    static void Fill(IEnumerable<UiPillartItem> tiles, int count, int progress)
    {
        foreach (var (index, tile) in tiles.Index())
        {
            tile.ToggleNode(index < count);
            tile.SetProgress(index < count ? progress : 0);
        }
    }

    void Emphasise(Ownership takingOver)
    {
        (_teamUpdating, _changedTeam) = (takingOver, true);
        KillTweensBounce();
        if (takingOver == Ownership.Neutral)
            return;

        Raise(_team1TimerParent, takingOver == Ownership.Team2);
        // Both scalings last _changeTakeOverTimer, so the end of this one serves as the end of
        // both.
        Raise(_team2TimerParent, takingOver == Ownership.Team1).OnDone(() => _changedTeam = false);
    }

    Tween Raise(Widget timer, bool raised)
    {
        timer.Order = raised ? 1 : 0;
        return timer.ScaleTo(raised ? _teamOvertakeSize : 1, _changeTakeOverTimer);
    }
}
