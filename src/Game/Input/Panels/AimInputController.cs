namespace Zarvel.Game.Input;

/// <summary>Tells whatever rides on a fighter whether he aims.</summary>
public sealed class AimInputController : Component
{
    public bool IsAiming => PlayerStance.CurrentStance.Has(PlayerStance.Stance.Aiming);

    PlayerStance PlayerStance => field ??= SceneObject.Need<PlayerStance>(In.Parents);
}
