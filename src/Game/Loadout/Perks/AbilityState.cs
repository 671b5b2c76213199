namespace Zarvel.Game.Loadout;

public enum AbilityPhase { Ready, AtWork, Spent }

/// <summary>What the HUD shows of an ability.</summary>
/// <param name="Share">What is left of it, or how much of its recharge is done.</param>
/// <param name="Text">The name of a text of the HUD's, whose "{0}" is the number.</param>
public readonly record struct AbilityState(AbilityPhase Phase, float Share, string Text, int Number = 0)
{
    public static AbilityState Ready { get; } = new(AbilityPhase.Ready, 1, "Ready");

    public static AbilityState AtWork(float share, string text) => new(AbilityPhase.AtWork, share, text);

    public static AbilityState Recharging(float share, float wholeSeconds) =>
        share < 1 ? new(AbilityPhase.Spent, share, "ReadyIn", (int)MathF.Ceiling((1 - share) * wholeSeconds)) : Ready;
}
