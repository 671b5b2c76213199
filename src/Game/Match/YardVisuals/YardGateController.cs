namespace Zarvel.Game.Match;

/// <summary>Puts up the gate at the first line that is not the local team's, for as long as nobody may attack.</summary>
public sealed class YardGateController : YardFrameController<YardGate>
{
    [Inject] YardZoneOffsideLinesController _lineController = null!;

    /// <summary>Team 1's own, which is none of the gates of the line.</summary>
    public required YardGate TeamBlueGate { get; init; }

    public required YardGate TeamRedGate { get; init; }

    public YardGate LocalGate => LocalPlayerOwnership == Ownership.Team2 ? TeamRedGate : TeamBlueGate;

    protected override void OnCreated()
    {
        base.OnCreated();
        TeamBlueGate.UpdateOwnership(Ownership.Team1);
        TeamRedGate.UpdateOwnership(Ownership.Team2);
    }

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e) => Refresh();

    public bool GateOn() => YardModeManager.Phase is not (GamePhase.RoundSummary or GamePhase.Attack);

    protected override void Refresh()
    {
        var nextLine = _lineController.VisualizerLines.FirstOrDefault(line => line.OwnerShip != LocalPlayerOwnership);
        for (var i = 0; i < Elements.Count; i++)
        {
            var isNextGate = nextLine is not null && _lineController.VisualizerLines.ElementAtOrDefault(i) == nextLine;
            Elements[i].SceneObject.Active = isNextGate && GateOn();
            Elements[i].UpdateOwnership(nextLine?.OwnerShip ?? Ownership.Neutral);
        }
    }
}
