namespace Zarvel.Game.Match;

/// <summary>Readies the program for a match: warm pools, and the rate of frames that the weapons are tuned for.</summary>
public sealed class GameController : Component
{
    [Inject] readonly FrameRateSettingsSO _frameRateSettings = null!;

    protected override void OnCreated()
    {
        Resources.Load<Template>("ObjectPoolInitializer")?.Create();
        App.Current.Rate = _frameRateSettings.GameFrameRate;
    }
}
