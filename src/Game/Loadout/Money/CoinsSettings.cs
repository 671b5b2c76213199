namespace Zarvel.Game.Loadout;

/// <summary>What a match's money is worth beyond it.</summary>
public sealed record CoinsSettings
{
    public required int MoneyPerCoin { get; init; }

    public int CoinsFor(int money) => money / MoneyPerCoin;
}
