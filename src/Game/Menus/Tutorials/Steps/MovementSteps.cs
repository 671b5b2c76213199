namespace Zarvel.Game.Menus;

/// <summary>Waits until there is a local fighter, and he has a team.</summary>
public sealed class TutorialWaitForPlayerIsReadyStep : PollStep
{
    protected override bool IsMet() => LocalPlayerTeamController.LocalController is { JoinedTeam: true };
}

/// <summary>Brings the fighter to life at a place, facing as this step's object does.</summary>
public sealed class ForcePlayerSpawTutorial : PollStep
{
    public required Reference<SceneObject> SpawnPosition;

    protected override bool IsMet()
    {
        var player = LocalPlayerTeamController.LocalController;
        player?.RespawnAndHeal(SpawnPosition.From(this).Position, SceneObject.Angles);
        return player is not null;
    }
}

/// <summary>Moves the fighter, as he is, to a place.</summary>
public sealed class TutorialTeleportPlayerToPositionStep : SetterStep
{
    public required Reference<SceneObject> _targetPositionAndRotation;

    protected override void Apply()
    {
        var place = _targetPositionAndRotation.From(this);
        LocalPlayerTeamController.LocalController?.Respawn(place.Position, place.Angles);
    }
}

/// <summary>Roots the fighter to the spot.</summary>
public sealed class BlockMovementTutorialStep : SetterStep
{
    protected override void Apply() => OfPlayer<LocalPlayerMovementController>().CanMove = false;
}

/// <summary>Lets the fighter run again.</summary>
public sealed class UnlockMovementTutorialStep : SetterStep
{
    protected override void Apply() => OfPlayer<LocalPlayerMovementController>().CanMove = true;
}

/// <summary>Says in which directions the fighter may slide.</summary>
public sealed class SetSwipesEnabledTutorialStep : SetterStep
{
    public bool _swipeUpEnabled = true;
    public bool _swipeRightEnabled = true;
    public bool _swipeLeftEnabled = true;
    public bool _swipeDownEnabled = true;

    protected override void Apply()
    {
        var movement = OfPlayer<LocalPlayerMovementController>();
        (movement.SwipeUpEnabled, movement.SwipeDownEnabled) = (_swipeUpEnabled, _swipeDownEnabled);
        (movement.SwipeLeftEnabled, movement.SwipeRightEnabled) = (_swipeLeftEnabled, _swipeRightEnabled);
    }
}

/// <summary>Switches the search for covers to slide to.</summary>
public sealed class TutorialSlideCoverAvailibilityStep : SetterStep
{
    public required TutorialAvaialibilityAction _action;

    public enum TutorialAvaialibilityAction { Block, Unlock }

    protected override void Apply() => OfPlayer<CoverSearch>().SetAvailability(_action == TutorialAvaialibilityAction.Unlock);
}

/// <summary>Says whether slides may be chained.</summary>
public sealed class SetComboEnabledTutorialStep : SetterStep
{
    public required bool _enabled;

    protected override void Apply() => OfPlayer<PlayerSlidesController>().SetComboEnabled(_enabled);
}

/// <summary>Says whether the fighter may vault.</summary>
public sealed class TutorialSetVaultingStep : LocalPlayerStep
{
    public required bool VaultingOn;

    protected override void Apply() => OfPlayer<LocalPlayerMovementController>().SetVaulting(VaultingOn);
}

/// <summary>Waits until the player runs.</summary>
public sealed class TutorialMoveStep : EventStep<MovePointerEvent>
{
    const float EnoughOfTheStick = 0.3f;

    public Vector2 Movement { get; private set; }

    public float Magnitude => Movement.Length();

    [Subscribe]
    public void OnStoppedFreeRun(StoppedFreeRunEvent e) => Movement = Vector2.Zero;

    protected override bool Fits(MovePointerEvent e)
    {
        Movement = e.Movement;
        return Magnitude >= EnoughOfTheStick;
    }
}

/// <summary>Waits for a flick of the stick in one direction.</summary>
public sealed class TutorialSwipeMovementStep : EventStep<MovementSwipeEvent>
{
    const float Arc = 90;

    public required Swipe _swipeDirection;

    public enum Swipe { Left, Right, Up, Down }

    protected override bool Fits(MovementSwipeEvent e) => _swipeDirection == (
        Utilities.VectorAngleInArc(e.JoystickDirection, 0, Arc) ? Swipe.Up
        : Utilities.VectorAngleInArc(e.JoystickDirection, 90, Arc) ? Swipe.Right
        : Utilities.VectorAngleInArc(e.JoystickDirection, 270, Arc) ? Swipe.Left
        : Swipe.Down);
}

/// <summary>Waits until the player slides.</summary>
public sealed class TutorialSlideStep : EventStep<SlideMovementUpdatedEvent>
{
    protected override void DoPassStep() => Log.Info("SlideMovementUpdatedEvent");
}

/// <summary>Waits until somebody stands in the trigger volume on its object.</summary>
public sealed class WaitForObjectToEnterTriggerTutorialStep : TutorialStep, ITriggerStay
{
    public void TriggerStay(Collider other)
    {
        if (IsActive)
            PassStep();
    }
}
