namespace Zarvel.Game.Input;

/// <summary>Not built yet: taps and swipes on the edges of a touch screen.</summary>
public sealed class UIEdgeInput : Component
{
    public enum Action
    {
        None,
        SwapShoulder,
        SwapWeapon,
        ReloadWeapon,
        ActivateGranade,
        WeaponExit,
    }
}
