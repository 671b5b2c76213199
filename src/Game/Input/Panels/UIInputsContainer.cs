namespace Zarvel.Game.Input;

/// <summary>Shows the aiming panel for what the fighter has in his hands.</summary>
public sealed class UIInputsContainer : BusComponent
{
    public required UIGrenadeInputPanel _grenadeInput;
    public required UIShootingInputPanel _shootingInput;
    public required UIBlindShootInput _blindShootInput;

    protected override void OnCreated()
    {
        base.OnCreated();
        _grenadeInput.SceneObject.Active = false;
    }

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e)
    {
        _shootingInput.SceneObject.Active = !e.Status;
        _blindShootInput.SceneObject.Active = !e.Status;
        _grenadeInput.SceneObject.Active = e.Status;
    }

    [Subscribe]
    public void OnBlindShootStarted(BlindShootStartedEvent e)
    {
        _grenadeInput.SceneObject.Active = false;
        _shootingInput.Enabled = false;
    }

    [Subscribe]
    public void OnBlindShootEnded(BlindShootEndedEvent e) => _shootingInput.Enabled = true;
}
