namespace Zarvel.Game.Progression;

/// <summary>The seconds that the steps of a card's reveal take.</summary>
public sealed record BluePrintsBehaviour
{
    public float FirstCardDelay { get; init; } = 0.5f;
    public float CardStartAnimationDelay { get; init; } = 0.5f;
    public float BounceStartAnimationTime { get; init; } = 1;
    public float ProgressAnimationTime { get; init; } = 1;
    public float UnlockedAnimationTime { get; init; } = 1;
    public float CloseDelay { get; init; } = 0.5f;
    public int MaxTapsToFinishAllAnimations { get; init; } = 1;

    // Kept in the asset for its designers; the game goes by none of these.
    public ItemUnlockSettingsSO? UnlockSettings { get; init; }
    public float DelayToUnlockAnimation { get; init; } = 0.2f;
}
