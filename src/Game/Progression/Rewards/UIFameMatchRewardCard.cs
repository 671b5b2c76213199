namespace Zarvel.Game.Progression;

/// <summary>The card of the fame that a match has brought.</summary>
public sealed class UIFameMatchRewardCard : UILootBoxItemAmount;
