namespace Zarvel.Game.Input;

/// <summary>The aiming panel of a fighter who carries a shield: it only turns him, and never raises a weapon.</summary>
public sealed class UIShieldInputPanel : UIAimInputPanelBase
{
    public required Widget _shieldInputProgressImage;

    [Inject] ShieldSettingsSO _shieldSettings = null!;

    bool _carryingShield;

    protected override void OnCreated()
    {
        base.OnCreated();
        _shieldInputProgressImage.Active = false;
    }

    [Subscribe]
    public void OnShieldPickedUp(ShieldPickedUpEvent e) =>
        _carryingShield |= e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId;

    [Subscribe]
    public void OnShieldDropped(ShieldDroppedEvent e) =>
        _carryingShield &= e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId;

    protected override bool PanelReady() => Enabled && _carryingShield;

    protected override void ReadyWeapon(Finger finger)
    {
    }

    protected override float DragDistanceToStartAimPx() => 0;

    protected override Curve XMultiplierOverDistanceCurve() => _inputSettings.XMultiplierOverDistanceCurveLow;

    protected override float AimSensitivityX() => _shieldSettings.AimSensitivityX;

    protected override float AimSensitivityY() => 0;

    protected override float AimAccelerationX() => _shieldSettings.AccelerationX;

    protected override float AimAccelerationY() => 0;

    protected override float StandbySensitivityX() => _shieldSettings.AimSensitivityX;

    protected override float StandbyAccelerationX() => _shieldSettings.AccelerationX;
}
