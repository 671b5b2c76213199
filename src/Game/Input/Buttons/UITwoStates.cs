/*
 * Keeps exactly one widget active; a state set before the start survives, because starting applies
 * the remembered one again.
 */
namespace Zarvel.Game.Input;

/// <summary>Shows one of two widgets.</summary>
public sealed class UITwoStates : Component
{
    public required Widget _activeState;
    public required Widget _inactiveState;

    bool _active = true;

    protected override void OnStarted() => SetState(_active);

    public void SetState(bool active) => (_active, _activeState.Active, _inactiveState.Active) = (active, active, !active);
}
