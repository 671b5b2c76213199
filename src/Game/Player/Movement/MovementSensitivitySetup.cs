namespace Zarvel.Game.Player;

/// <summary>Lets the remote configuration try a more generous swipe on some players.</summary>
public sealed class MovementSensitivitySetup(DevToDevRemoteConfig remoteConfig, MovementSettingsSO movementSettings) : IInitialize
{
    /// <summary>The movement settings as they hold for this player.</summary>
    public MovementSettingsSO Settings { get; private set; } = movementSettings;

    public void Initialize()
    {
        if (remoteConfig.RemoteString(DevToDevRemoteConfig.MovementSensitivityKey) != "Modified")
        {
            Log.Info("Movement Sensitivity setup: Regular");
            Analytics.Event("MovementSensitivityRegular");
            return;
        }

        Settings = Settings with { FreerunSwipeTimeMin = 0.03f, FreerunSwipeTimeMax = 0.16f };
        SettingsManager.SetValue(DevToDevRemoteConfig.MovementSensitivityKey, 0f, saveToFile: false);
        Log.Info("Movement Sensitivity setup: Modified");
        Analytics.Event("MovementSensitivityModified");
    }
}
