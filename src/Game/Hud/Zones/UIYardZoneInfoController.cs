using Ownership = Zarvel.Game.Match.PlayerTeamController.Ownership;

namespace Zarvel.Game.Hud;

/// <summary>Keeps the row of zones in step with the yard, own base on the left, and names the next goal.</summary>
public class UIYardZoneInfoController : TeamView
{
    public required UIZonePanel _easyZonePanel;
    public required Label _yardText;
    YardModeManager _yardMode = null!;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => UpdateData();

    [Subscribe]
    public void OnTeamScoreUpdated(TeamScoreUpdatedEvent e) => UpdateData();

    [Subscribe]
    public void OnYardGuidPointerSet(YardGuidPointerSetEvent e) => _yardText.Set($"{e.YardPointer.YardPoints}");

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e)
    {
        if (e.Zone is not YardZone zone) return;

        UpdateData();
        if (zone.Ownership == Ownership.Neutral) _easyZonePanel.LooseOwnershipAnimation(IndexOf(zone));
        else _easyZonePanel.TakeOver(IndexOf(zone));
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

    public void InitData() => _easyZonePanel.InitData(_yardMode.YardZonesOnly.Count);

    public void UpdateData()
    {
        InitData();
        UpdateZonePanel();
    }

    public void UpdateZonePanel()
    {
        for (int i = 0; i < _yardMode.YardZonesOnly.Count; i++) _easyZonePanel.UpdateZone(i, _yardMode.YardZonesOnly[i].Ownership);
        _easyZonePanel.MarkNext(IndexOf(_yardMode.GetNextZone(LocalSide.Team)));
    }

    protected override void OnCreated()
    {
        _yardMode = Scenes.Find<YardModeManager>()!;
        Register(this);
    }

    protected override void OnDestroyed() => UnRegister(this);

    void SwitchView(int team1Progress)
    {
        _easyZonePanel.SetReverseArrangement(team1Progress < 0);
        _easyZonePanel.SetTeamColors(team1Progress, -team1Progress);
        UpdateData();
    }

    int IndexOf(YardZone? zone)
    {
        int index = _yardMode.YardZonesOnly.Count - 1;
        while (index >= 0 && _yardMode.YardZonesOnly[index] != zone) index--;
        return index;
    }
}
