namespace Zarvel.Game.Player;

/// <summary>Performs the slides that a person asks for; taking the stick breaks them off.</summary>
public sealed class LocalPlayerSlidesController : PlayerSlidesController
{
    [Subscribe]
    public void OnRequestSlide(RequestSlideEvent e) => TryDoSlide(e.MoveData);

    [Subscribe]
    public void OnStartedFreeRun(StartedFreeRunEvent e) => CancelSlide();
}
