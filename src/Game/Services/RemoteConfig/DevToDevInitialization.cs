/*
 * Hands the analytics SDK its log level, the fallback values for both A/B keys and the injected
 * remote-config object in a single call.
 */
namespace Zarvel.Game.Services;

/// <summary>Starts the analytics service with its A/B tests.</summary>
public sealed class DevToDevInitialization(DevToDevRemoteConfig remoteConfig) : IInitialize
{
    const int DebugLogLevel = 5;
    const int ErrorsLogLevel = 2;
    const string Regular = "Regular";

    public void Initialize()
    {
        Log.Info("Initializing DevToDev");
        // Neither fallback equals the "0.41" that UsesAlternativeGameSettings looks for, so a
        // player left on these values keeps the regular game settings.
        Dictionary<string, object> defaults = new()
        {
            [DevToDevRemoteConfig.MovementSensitivityKey] = Regular,
            [DevToDevRemoteConfig.GameSettingsKey] = Regular,
        };
        var logLevel = Device.DevelopmentBuild ? DebugLogLevel : ErrorsLogLevel;
        var setup = new DevToDevSetup(Device.AppVersion, logLevel, Tracking: true, SecondsToWaitForConfig: 15, defaults);
        OutsideServices.Current.DevToDev.Initialize(setup, remoteConfig);
    }
}
