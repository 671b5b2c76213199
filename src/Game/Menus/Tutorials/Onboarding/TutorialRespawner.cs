namespace Zarvel.Game.Menus;

/// <summary>Gives a player who dies in the onboarding yard a fresh try at his station: its mode brings nobody back.</summary>
public sealed class TutorialRespawner : BusComponent
{
    const float SecondsDown = 2.5f;

    /// <summary>From the yard's entrance on.</summary>
    public required Vector3[] _starts;

    [Inject] CanvasManager _canvasManager = null!;

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e)
    {
        var segment = TutorialManager.CurrentSegment;
        segment?.RetryAll();
        Run(TryAgain(segment));
    }

    /// <summary>There is no hero to choose and nothing to buy here.</summary>
    [Subscribe]
    public void OnLocalPlayerRespawned(LocalPlayerRespawnedEvent e) => _canvasManager.SetState(CanvasManager.CanvasState.Start);

    IEnumerator<Wait> TryAgain(TutorialSegment? segment)
    {
        yield return Wait.Seconds(SecondsDown);
        if (LocalPlayerTeamController.LocalController is not { } player)
            yield break;

        player.RespawnAndHeal(_starts.LastOrDefault(start => start.Z <= player.SceneObject.Position.Z, _starts[0]), Vector3.Zero);
        yield return Wait.Until(() => player.State == PlayerTeamController.PlayerState.Alive);
        segment?.ForceStart();
    }
}
