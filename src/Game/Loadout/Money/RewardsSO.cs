namespace Zarvel.Game.Loadout;

/// <summary>Rewards outside the zones' economy.</summary>
public sealed record RewardsSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public required int HeadshotBonus { get; init; }
}
