/*
 * Passes each click on as a RequestReloadWeaponEvent; the reload itself is left to whoever handles
 * that.
 */
namespace Zarvel.Game.Hud;

/// <summary>A button that reloads.</summary>
public sealed class UIReloadButton : Component
{
    public required Button _button;

    public void Reload() => Post(new RequestReloadWeaponEvent());

    protected override void OnStarted() => _button.Clicked += Reload;
}
