/*
 * Shows its buttons while the local player has the ball, and turns a release inside them into a
 * drop or a throw. The base class compares the carrier's id with the local player's whenever the
 * ball changes hands, and keeps the answer for ButtonVisible. Throwing goes the way of a grenade:
 * the ball's settings are announced and the thrower is switched on.
 */
namespace Zarvel.Game.Input;

/// <summary>A button that only the carrier of the ball has.</summary>
public abstract class UIClassicNavigationBallButton() : UIClassicNavigationButton(ClassicNavigationButtonType.DropBall)
{
    BallManager? _ballManager;
    PlayerTeamController? _localTeamController;
    bool _holdingBall;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The manager may be absent from the scene; the button then stays hidden, as nothing sets
        // the flag.
        _ballManager = Scenes.Find<BallManager>();
        _ballManager?.OnPlayerWithBallChange += OnPlayerWithBallChange;
    }

    protected override void OnDestroyed()
    {
        _ballManager?.OnPlayerWithBallChange -= OnPlayerWithBallChange;
        base.OnDestroyed();
    }

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitialized(LocalPlayerTeamControllerInitializedEvent e) =>
        _localTeamController = e.LocalPlayerTeamController;

    protected override bool ButtonVisible() => base.ButtonVisible() && _holdingBall;

    void OnPlayerWithBallChange()
    {
        // With the ball in nobody's hands the id is null, which equals no player's id.
        _holdingBall = _localTeamController != null && _ballManager?.PlayerWithBall?.NetId == _localTeamController.NetId;
        RefreshVisibility();
    }
}

/// <summary>Drops the ball.</summary>
public sealed class UIClassicNavigationDropBallButton : UIClassicNavigationBallButton
{
    protected override void OnButtonReleased(bool pointerInside)
    {
        if (pointerInside)
            Post(new DropBallInputEvent());
    }
}

/// <summary>Takes the ball in hand, to be thrown like a grenade.</summary>
public sealed class UIClassicNavigationThrowBallButton : UIClassicNavigationBallButton
{
    [Inject] GrenadeListSO _grenades = null!;

    protected override void OnButtonReleased(bool pointerInside)
    {
        // A release outside the button cancels, and without settings for the ball there is nothing
        // to take in hand.
        if (!pointerInside || _grenades.GetGrenadeSettings(GrenadeType.Ball) is not { } ball)
            return;

        Post(new LocalGrenadeActivatedEvent(ball));
        Post(new SetThrowerStatus(true));
    }
}
