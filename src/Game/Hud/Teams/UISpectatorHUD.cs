namespace Zarvel.Game.Hud;

/// <summary>Lets who is watching go on to the next player, by a button or by Space.</summary>
public class UISpectatorHUD : Component, IFrameStep
{
    public required Button nextPlayerButton;

    public void FrameStep()
    {
        if (Controls.Pressed("Space"))
            SpectateNextPlayer();
    }

    public void SpectateNextPlayer() => Post(new SpectateNextPlayerEvent());

    protected override void OnStarted() => nextPlayerButton.Clicked += SpectateNextPlayer;
}
