namespace Zarvel.Game.Input;

/// <summary>Lets the joystick on the screen move the fighter, unless keys do; the stick is larger while he crouches.</summary>
public sealed class MovementInput : Component
{
    public required UIVirtualJoystick _joystick;

    protected override void OnCreated() => _joystick.OnMove += OnMove;

    protected override void OnEnabled() => Register(this);

    protected override void OnDisabled() => UnRegister(this);

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            _joystick.SetAlternateSizeEnabled(e.Stance.Has(PlayerStance.Stance.Crouching));
    }

    static void OnMove(Vector2 value)
    {
        if (NavigationManager.GestureMovementIsActive())
            Post(new MovePointerEvent(value));
    }
}
