/*
 * Moves a widget, in the late step, to the crosshair's screen position, or to the middle of the
 * screen when neither panel offers one.
 */
namespace Zarvel.Game.Hud;

/// <summary>Keeps what surrounds the crosshair on the crosshair of the aim panel in use.</summary>
public sealed class UICrosshairTracker : Component, ILateStep
{
    public required Widget _crosshairTransform;
    [Inject] UIShootingInputPanel? _shootingInputPanel = null;
    [Inject] UIGrenadeInputPanel _grenadeInputPanel = null!;

    /// <summary>
    /// The shooting panel wins; the grenade panel is asked only when that gives no crosshair, and
    /// counts only while active.
    /// </summary>
    Widget? Crosshair => _shootingInputPanel?.CrosshairTransform
        ?? (_grenadeInputPanel.SceneObject.ActiveInScene ? _grenadeInputPanel.CrosshairTransform : null);

    public void LateStep() => _crosshairTransform.PlaceAt(GetCrosshairPosition());

    public Vector2 GetCrosshairPosition() => Crosshair?.ScreenPosition ?? Screen.Size / 2;

    public Vector2 GetLocalCrosshairPosition() => Crosshair?.LocalPosition ?? Screen.Size / 2;
}
