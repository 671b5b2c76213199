namespace Zarvel.Game.Input;

/// <summary>The key that takes up and puts down the shield.</summary>
public sealed class ShieldInputHandler(IPhysicalInput input) : PerkInputHandler<ShieldInputEvent>(input, Perk.Shield, ActionNames.Perk1);
