/*
 * Space and the button both end in SpectateNextPlayer, which only posts a request; the choice of
 * the next player is left to whoever handles it. The controls panel and the button that opens it
 * are swapped, so just one of them is active.
 */
namespace Zarvel.Game.Hud;

/// <summary>Lets who is watching go on to the next player, by a button or by Space.</summary>
public sealed class UISpectatorHUD : Component, IFrameStep
{
    public required Button showControlsButton, hideControlsButton, nextPlayerButton;
    public required Widget controlsContainer;

    public void FrameStep()
    {
        if (Controls.Pressed("Space"))
            SpectateNextPlayer();
    }

    public void SpectateNextPlayer() => Post(new SpectateNextPlayerEvent());

    public void OnNextPlayerClick() => SpectateNextPlayer();

    public void ShowControls() => (controlsContainer.Active, showControlsButton.Active) = (true, false);

    public void HideControls() => (controlsContainer.Active, showControlsButton.Active) = (false, true);

    protected override void OnStarted()
    {
        // Sets which of the two is active from the start, before any click.
        HideControls();
        showControlsButton.Clicked += ShowControls;
        hideControlsButton.Clicked += HideControls;
        nextPlayerButton.Clicked += OnNextPlayerClick;
    }
}
