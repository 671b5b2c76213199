namespace Zarvel.Game.Input;

/// <summary>Shows the aiming panel for what the fighter has in his hands.</summary>
public sealed class UIInputsContainer : BusComponent
{
    public required UIGrenadeInputPanel _grenadeInput;
    public required UIShootingInputPanel _shootingInput;
    public required UIShieldInputPanel _shieldInput;
    public required UIBlindShootInput _blindShootInput;

    bool _carryingShield;

    UIAimInputPanelBase WithoutGrenade => _carryingShield ? _shieldInput : _shootingInput;

    protected override void OnCreated()
    {
        base.OnCreated();
        Show(_shootingInput);
    }

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e) => Show(e.Status ? _grenadeInput : WithoutGrenade);

    [Subscribe]
    public void OnBlindShootStarted(BlindShootStartedEvent e)
    {
        _grenadeInput.SceneObject.Active = false;
        _shootingInput.Enabled = false;
    }

    [Subscribe]
    public void OnBlindShootEnded(BlindShootEndedEvent e) => _shootingInput.Enabled = true;

    [Subscribe]
    public void OnShieldPickedUp(ShieldPickedUpEvent e) => FollowShield(e.SceneObjectId, carried: true);

    [Subscribe]
    public void OnShieldDropped(ShieldDroppedEvent e) => FollowShield(e.SceneObjectId, carried: false);

    void FollowShield(int sceneObjectId, bool carried)
    {
        if (sceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;

        // Hiding the grenade's panel alone would leave the thrower on, and the throw buttons in the place of all others.
        _carryingShield = carried;
        if (_grenadeInput.SceneObject.Active)
            Post(new SetThrowerStatus(false));
        Show(WithoutGrenade);
    }

    void Show(UIAimInputPanelBase panel)
    {
        _shootingInput.SceneObject.Active = _blindShootInput.SceneObject.Active = panel == _shootingInput;
        _shieldInput.SceneObject.Active = panel == _shieldInput;
        _grenadeInput.SceneObject.Active = panel == _grenadeInput;
    }
}
