namespace Zarvel.Game.Hud;

/// <summary>Hands the player his controls as a round starts, in the modes where no hero selection opens and closes before it.</summary>
public sealed class UIRoundWithoutWarmUp : BusComponent
{
    [Inject] CanvasManager _canvasManager = null!;

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e)
    {
        if (LocalSide.Player is { JoinedTeam: true })
            _canvasManager.SetState(CanvasManager.CanvasState.Start);
    }
}
