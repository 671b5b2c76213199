namespace Zarvel.Game.Match;

// What keeps each team on its side: the enemy's edge of the war zone always stops a player, and his own does outside the attack.
public sealed partial class TerritoryLimitedZoneModeManager
{
    public override void OnSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        EvaluateBarriers(Phase);
        if (Phase == GamePhase.Attack)
            WarZone?.AnnounceTimers();
    }

    public void CloseAllTeamBarriersColliders(Ownership team)
    {
        foreach (var zone in ZonesOf(team))
            zone.CloseAllOwnedBarriers();
    }

    public void OpenAllTeamBarriers(Ownership team)
    {
        foreach (var zone in ZonesOf(team))
            zone.OpenAllOwnedBarriers();
    }

    /// <summary>Here the phases set the barriers.</summary>
    protected override void UpdateBarriers()
    {
    }

    protected override void ServerCloseBarriers(Ownership team)
    {
        foreach (var zone in HomeRun(team))
            zone.ServerSetBarriersClosed(backClosed: true, frontClosed: true);
    }

    void ServerUpdateWarzoneGatesStatus()
    {
        foreach (var zone in ZonesOf(Ownership.Neutral))
        {
            zone.ServerUpdateGatesStatus(Phase != GamePhase.Attack);
            zone.SetWarzoneBarriersOwnership();
        }

        // Giving a side to its team has let a host's own player through it.
        EvaluateWarZone(Phase);
    }

    void EvaluateBarriers(GamePhase phase)
    {
        foreach (var zone in LimitedZones)
        {
            zone.CloseBarriers();
            zone.SetNeutralColor();
            zone.UpdateGates();
            zone.SetTimersVisibility(false);
        }

        EvaluateWarZone(phase);
        foreach (var zone in LimitedZones)
            zone.UpdateMaterials(zone == WarZone ? zone.CurrentTakeOverTeam : zone.Ownership);
    }

    void EvaluateWarZone(GamePhase phase)
    {
        if (WarZone is not { } zone || LocalPlayerTeamController.LocalController is not { } local)
            return;
        zone.SetWarzoneBarriersOwnership();
        zone.UpdateBarriersOwnership(updateColiders: true);
        zone.SetTimersVisibility(true);
        zone.UpdateTeamBarriesStatus(local.Team, phase != GamePhase.Attack);
    }
}
