namespace Zarvel.Game.Bots;

/// <summary>Keeps the player's kills per death for the next match's difficulty. The training yard and practice matches do not count.</summary>
public sealed class LastMatchKillDeathRatioTracker(KillDeathRatioTracker killDeathRatioTracker, ScenesSO scenes) : IInitialize, IDisposable
{
    public const string LastMatchKillDeathRatioSaveKey = "LastMatchKillDeathRatio";

    [Inject] readonly GameLaunchSettings? _launchSettings = null;

    public bool HasData => Preferences.Has(LastMatchKillDeathRatioSaveKey);

    public float LastMatchKillDeathRatio => Preferences.Get(LastMatchKillDeathRatioSaveKey, 0f);

    public void Initialize()
    {
        if (Scenes.Active.Path != scenes.Onboarding && _launchSettings is not { MatchMetadata.IsPractice: true })
            killDeathRatioTracker.OnChange += Save;
    }

    public void Dispose() => killDeathRatioTracker.OnChange -= Save;

    void Save()
    {
        Preferences.Set(LastMatchKillDeathRatioSaveKey, killDeathRatioTracker.KillDeathRatio);
        Preferences.Flush();
    }
}
