using Stance = Zarvel.Game.Player.PlayerStance.Stance;

namespace Zarvel.Game.Bots;

/// <summary>Holds while the bot is in a cover of a wanted kind, from which it can lean out.</summary>
public sealed class IsInCover : TreeCondition
{
    readonly Shared<bool> _standingCover = true;
    readonly Shared<bool> _crouchCover = true;

    PlayerStance BotStance => field ??= SceneObject.Need<PlayerStance>();

    protected override bool Holds()
    {
        var wanted = (_standingCover.Value ? Stance.Standing : 0) | (_crouchCover.Value ? Stance.Crouching | Stance.StandingFromCrouch : 0);
        return BotStance.IsInCover() && (BotStance.CurrentStance & wanted) != 0;
    }
}

/// <summary>Holds while the bot carries a grenade of a kind.</summary>
public sealed class HasGrenadeOfType : TreeCondition
{
    [TreeValue] readonly GrenadeType _grenadeType = GrenadeType.Explosion;

    BotInventory Inventory => field ??= SceneObject.Need<BotInventory>();

    protected override bool Holds() => Inventory.GrenadeCount(_grenadeType) > 0;
}

/// <summary>Holds when somebody else stands at a spot or has reserved it; or, negated, when nobody has.</summary>
public sealed class IsPositionOccupied : TreeCondition
{
    readonly Shared<Vector3> _position = new();
    readonly Shared<bool> _negate = new();

    [Inject] readonly SpaceReservation _spaceReservation = null!;

    protected override bool Holds() => _spaceReservation.IsOccupiedByPlayerOrPawn(_position.Value, SceneObject.Id) != _negate.Value;
}
