namespace Zarvel.Game.Services;

/// <summary>Silences the music for a player who has switched it off. The songs play on, so they are in step when it comes back.</summary>
public sealed class MusicSwitch : BusService
{
    public override void Initialize()
    {
        base.Initialize();
        Follow();
    }

    [Subscribe]
    public void OnSettingChanged(SettingChangedEvent e) => Follow();

    static void Follow() => Sounds.Current.MusicMuted = !SettingsManager.GetBool(Setting.MusicEnabled);
}
