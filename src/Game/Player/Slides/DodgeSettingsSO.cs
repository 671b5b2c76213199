namespace Zarvel.Game.Player;

/// <summary>Length and speed of a dodge, and of the swipe that stands for one.</summary>
public sealed record DodgeSettingsSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public float DodgeDistance { get; init; } = 1;
    public float DodgeMoveSpeed { get; init; } = 10;

    // Min belongs to the lowest position of the player's dodge sensitivity, Max to the highest.
    [GoogleSheet] public float SwipeDistanceMinInch { get; init; } = 0.8f;
    [GoogleSheet] public float SwipeDistanceMaxInch { get; init; } = 0.08f;
    [GoogleSheet] public float SwipeTimeMin { get; init; } = 0.01f;
    [GoogleSheet] public float SwipeTimeMax { get; init; } = 0.05f;

    // Kept in the asset for its designers; the game goes by none of these.
    [GoogleSheet] public float SwipeArc { get; init; } = 45;
    [GoogleSheet] public float DodgeDelay { get; init; } = 0.1f;

    public static bool DodgeEnabled => SettingsManager.GetBool(Setting.DodgesEnabled);
    public float SwipeDistanceInch => SettingsManager.LerpFloat(Setting.DodgesSensitivity, SwipeDistanceMinInch, SwipeDistanceMaxInch);
    public float SwipeTime => SettingsManager.LerpFloat(Setting.DodgesSensitivity, SwipeTimeMin, SwipeTimeMax);
}
