namespace Zarvel.Game.Player;

/// <summary>Animates a bot, on the server.</summary>
public sealed class BotPlayerAnimationController : PlayerAnimationController
{
    public override void FrameStep()
    {
        base.FrameStep();
        if (IsServer)
            UpdateAnimator();
    }

    protected override void OnStartServer()
    {
        base.OnStartServer();
        Register(this);
    }
}
