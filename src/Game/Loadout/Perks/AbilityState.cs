namespace Zarvel.Game.Loadout;

public enum AbilityPhase { Ready, AtWork, Spent }

/// <summary>What the HUD says of an ability, by the names of its texts. In "ReadyIn" and "Left", "{0}" is the number.</summary>
public enum AbilityText { Ready, ReadyIn, Left, Carried, SetDown, Armored, Sprinting, BeaconPlaced }

/// <summary>What the HUD shows of an ability.</summary>
/// <param name="Share">What is left of it, or how much of its recharge is done.</param>
public readonly record struct AbilityState(AbilityPhase Phase, float Share, AbilityText Text, int Number = 0)
{
    public static AbilityState Ready { get; } = new(AbilityPhase.Ready, 1, AbilityText.Ready);

    public static AbilityState AtWork(float share, AbilityText text) => new(AbilityPhase.AtWork, share, text);

    public static AbilityState Recharging(float share, float wholeSeconds) =>
        share < 1 ? new(AbilityPhase.Spent, share, AbilityText.ReadyIn, (int)MathF.Ceiling((1 - share) * wholeSeconds)) : Ready;
}
