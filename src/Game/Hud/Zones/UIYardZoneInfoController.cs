/*
 * Shows the yard's zones from the local team's side, either as a row of tiles or as seats for the
 * zone that is fought over. Team, score and ownership events lead to UpdateData, which makes the
 * tiles that are lacking, passes on each zone's owner and asks YardModeManager for the next zone.
 * That zone is kept in _fightZone, from which FrameStep lights the seats and colours the ground in
 * the Advanced view. A switch of team sets order and colours first, then refreshes by the same
 * path.
 */
namespace Zarvel.Game.Hud;

/// <summary>Keeps the row of zones in step with the yard, own base on the left, and names the next goal.</summary>
public sealed class UIYardZoneInfoController : TeamView, IFrameStep
{
    public required UIZonePanel _easyZonePanel;
    public required Label _yardText;
    /// <summary>Shown once there is a goal; a spectator never has one.</summary>
    public Widget? _goal;
    public required UIZoneMembers _advancedZonePanel;
    public required Widget _leftPanel, _rightPanel;
    public ZoneViewMode _viewMode;

    /// <summary>Seats on each side.</summary>
    public required int TeamCount;

    /// <summary>The team for which the view is built; the other gets it switched.</summary>
    public Ownership _localPlayerOwnership = Ownership.Team1;
    YardModeManager _yardMode = null!;
    /// <summary>
    /// Null until UpdateZonePanel has run, or if the manager names no next zone; FrameStep then
    /// leaves the seats alone.
    /// </summary>
    YardZone? _fightZone;

    public enum ZoneViewMode
    {
        /// <summary>Who stands in the zone that is fought over.</summary>
        Advanced,

        /// <summary>The row of all zones.</summary>
        Easy,
    }

    public Ownership _enemyPlayerOwnership => _localPlayerOwnership == Ownership.Team1 ? Ownership.Team2 : Ownership.Team1;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => UpdateData();

    [Subscribe]
    public void OnplayerJoinedTeam(LocalPlayerSetToTeamEvent e) => OriginalTeam = _localPlayerOwnership;

    [Subscribe]
    public void OnPlayerJoinedTeam(PlayerJoinedTeamEvent e) => RefreshMembersCount();

    [Subscribe]
    public void OnTeamUpdated(TeamUpdatedEvent e) => RefreshMembersCount();

    [Subscribe]
    public void OnTeamScoreUpdated(TeamScoreUpdatedEvent e) => UpdateData();

    [Subscribe]
    public void OnYardGuidPointerSet(YardGuidPointerSetEvent e)
    {
        _yardText.Set($"{e.YardPointer.YardPoints}");
        _goal?.Active = true;
    }

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e)
    {
        if (e.Zone is not YardZone zone)
            return;

        // Comes before the animation, so that the tile exists and already has the new owner's
        // progress when it starts to move.
        UpdateData();
        if (zone.Ownership == Ownership.Neutral)
            _easyZonePanel.LooseOwnershipAnimation(IndexOf(zone));
        else
            _easyZonePanel.TakeOver(IndexOf(zone));
    }

    public void FrameStep()
    {
        if (_viewMode != ZoneViewMode.Advanced || _fightZone is null)
            return;

        UpdateTeamMembersVisuals(_fightZone);
        UpdateBackgGroundVisuals(_fightZone);
    }

    public override void SwitchToTeam1View()
    {
        Log.Info("<color=yellow>SwitchToTeam1View -> SwitchToTeam1View </color>");
        SwitchView(team1Progress: 1);
    }

    public override void SwitchToTeam2View()
    {
        Log.Info("<color=yellow>SwitchToTeam1View -> SwitchToTeam2View </color>");
        SwitchView(team1Progress: -1);
    }

    public void InitData()
    {
        _easyZonePanel.InitData(_yardMode.YardZonesOnly.Count);
        // Tops both side panels up to one inactive tile for each zone. Only the left one is
        // counted, and once it is full further calls add nothing.
        while (_leftPanel.SceneObject.Children.Count < _yardMode.YardZonesOnly.Count)
        {
            _easyZonePanel._tileTemplate.Create(_leftPanel.SceneObject).SceneObject.Active = false;
            _easyZonePanel._tileTemplate.Create(_rightPanel.SceneObject).SceneObject.Active = false;
        }

        _easyZonePanel.SceneObject.Active = _viewMode == ZoneViewMode.Easy;
        _advancedZonePanel.SceneObject.Active = _viewMode == ZoneViewMode.Advanced;
    }

    public void UpdateData()
    {
        InitData();
        UpdateZonePanel();
    }

    public void UpdateZonePanel()
    {
        for (var i = 0; i < _yardMode.YardZonesOnly.Count; i++)
            _easyZonePanel.UpdateZone(i, _yardMode.YardZonesOnly[i].Ownership);
        _fightZone = _yardMode.GetNextZone(LocalSide.Team);
        _easyZonePanel.MarkNext(IndexOf(_fightZone));
    }

    public void RefreshMembersCount()
    {
        // The seats are destroyed and made anew, so they lose their lighting; in the Advanced view
        // FrameStep colours them again if there is a zone to fight over.
        _advancedZonePanel.MakeSeats(TeamCount);
        UpdateData();
    }

    public void UpdateTeamMembersVisuals(YardZone fightZone)
    {
        var (own, enemies) = LocalSide.Sort(fightZone.PushOf(Ownership.Team1), fightZone.PushOf(Ownership.Team2));
        _advancedZonePanel.LightSeats(own, enemies);
    }

    public void UpdateBackgGroundVisuals(YardZone fightZone) => _advancedZonePanel.ShowOwner(fightZone.Ownership);

    protected override void OnCreated()
    {
        // A switch of view reads _yardMode through UpdateData, so the manager is found before
        // Register makes the view known.
        _yardMode = Scenes.Find<YardModeManager>()!;
        Register(this);
    }

    protected override void OnDestroyed() => UnRegister(this);

    void SwitchView(int team1Progress)
    {
        // Order and signs are set before the refresh, because UpdateZone reads the signs. For team
        // 2 the argument is -1: the row is reversed, team 1's zones get -1 and team 2's get 1, so
        // own zones carry 1 in either view.
        _easyZonePanel.SetReverseArrangement(team1Progress < 0);
        _easyZonePanel.SetTeamColors(team1Progress, -team1Progress);
        RefreshMembersCount();
    }

    int IndexOf(YardZone? zone) => _yardMode.YardZonesOnly.PositionOf(zone);
}
