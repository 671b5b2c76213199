namespace Zarvel.Content;

/// <summary>The ledgers of a match, and the reporter that carries their results into the league and the summary.</summary>
public static class MatchScoring
{
    public static SceneObject Create() => new("Scoring")
    {
        new KillSystemManager { _inventorySettings = Values.Get<PlayerInventorySO>(), _settings = Values.Get<KillSystemSO>() },
        new QuickWinReward(),
        new DamageSystem(),
        new MVPSystem(),
        new MVPHunter(),
        new EndMatchDataPrepairer(),
        new UIHUDMessegesCommunication(),
        new AchivementMessenger { _messegeSettings = Values.Get<UIMessegeSettingsSO>() },
    };

    /// <summary>The reporter writes the record that the relay then sends to the guests.</summary>
    public static SceneObject Reports() => new("Reports") { new MatchReporter(), new MatchResultRelay() };
}
