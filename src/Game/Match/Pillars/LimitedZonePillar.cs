namespace Zarvel.Game.Match;

/// <summary>A pillar that counts only during the attack on its zone, and stays as the fighters leave it.</summary>
public sealed class LimitedZonePillar(PillarBase.Setup setup, TerritoryModeSettingsSO settings) : TerritoryPillar(setup, settings)
{
    [Synced] public bool AvailableToTakeOver { get; private set => Set(ref field, value); }

    public override bool CountsFighters => AvailableToTakeOver;

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e)
    {
        if (IsServer && e.GamePhase == GamePhase.Attack)
            AvailableToTakeOver = Zone is TerritoryLimitedZone { AvailableToTakeOver: true };
    }

    [Subscribe]
    public void OnZoneTakeOverCompleted(ZoneTakeOverCompletedEvent e)
    {
        if (!IsServer)
            return;
        if (e.Zone.Pillar == this)
            Ownership = e.Zone.Ownership;
        AvailableToTakeOver = false;
    }

    protected override void OnOwnershipChanged()
    {
        if (AvailableToTakeOver)
            base.OnOwnershipChanged();
    }

    protected override void RegaingOwnership()
    {
    }

    /// <summary>A game that ends by its clock ends in mid-attack.</summary>
    protected override void ServerResetData()
    {
        AvailableToTakeOver = false;
        base.ServerResetData();
    }

    protected override void SetInitialOwnership()
    {
        ServerChangeOwnership(InitialOwnership);
        ServerResetTime();
    }
}
