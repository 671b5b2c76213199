namespace Zarvel.Game.Loadout;

/// <summary>Rewards outside the zones' economy.</summary>
public sealed record RewardsSO : GoogleSheetSettingsObject
{
    // Kept in the asset for its designers; the game does not go by it.
    [GoogleSheet] public required int HeadshotBonus { get; init; }
}
