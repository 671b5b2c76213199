namespace Zarvel.Game.Progression;

/// <summary>The card of the coins that a match has brought.</summary>
public sealed class UICoinsMatchRewardCard : UILootBoxItemAmount;
