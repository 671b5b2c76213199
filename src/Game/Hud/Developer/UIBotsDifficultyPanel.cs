namespace Zarvel.Game.Hud;

/// <summary>Lays out how the bots' difficulty comes about, while its developer flag is on.</summary>
public sealed class UIBotsDifficultyPanel : BusComponent
{
    public required Label _difficultyText;
    public required Widget _content;

    [Inject] DebugOptionsManager _debugOptionsManager = null!;
    [Inject] GameplayBotsDifficultyManager _botsDifficultyManager = null!;
    [Inject] BotsDifficultySettingsSO _botsDifficultySettingsSO = null!;
    [Inject] LastMatchKillDeathRatioTracker _lastMatchKillDeathRatioTracker = null!;
    [Inject] KillDeathRatioTracker _killDeathRatioTracker = null!;

    readonly List<BotParameters> _spawnedBots = [];
    float _difficultyHealthChange;
    bool _panelVisible;

    /// <summary>Taken at the start, since the tracker overwrites it as this match goes on.</summary>
    float _lastMatchKdRatio;

    [Subscribe]
    public void OnDebugOptionChanged(DebugOptionChangedEvent e)
    {
        if (e.Option == DebugOption.ShowBotsDifficultyPanel)
            SetPanelVisible(e.Value);
    }

    [Subscribe]
    public void OnLocalPlayerVitalsInitialized(LocalPlayerVitalsInitializedEvent e)
    {
        _difficultyHealthChange = e.PlayerVitals.DifficultyHealthChange;
        UpdateDifficultyText();
    }

    [Subscribe]
    public void OnServerBotSpawned(ServerBotSpawnedEvent e)
    {
        _spawnedBots.Add(e.BotController.SceneObject.Need<BotParameters>());

        // The difficulty manager may hear of the bot after this panel.
        this.RunNextFrame(UpdateDifficultyText);
    }

    [Subscribe]
    public void OnBotsDifficultyChanged(BotsDifficultyChangedEvent e) => UpdateDifficultyText();

    [Subscribe]
    public void OnDifficultyKillsInARowChanged(DifficultyKillsInARowChangedEvent e) => UpdateDifficultyText();

    public void SetPanelVisible(bool visible)
    {
        _content.Active = _panelVisible = visible;
        UpdateDifficultyText();
    }

    public void UpdateDifficultyText()
    {
        if (_panelVisible)
            _difficultyText.Text = string.Join('\n', Lines());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _lastMatchKdRatio = _lastMatchKillDeathRatioTracker.LastMatchKillDeathRatio;
        _killDeathRatioTracker.OnChange += UpdateDifficultyText;
    }

    protected override void OnStarted() => SetPanelVisible(_debugOptionsManager.GetValue(DebugOption.ShowBotsDifficultyPanel));

    protected override void OnDestroyed()
    {
        _killDeathRatioTracker.OnChange -= UpdateDifficultyText;
        base.OnDestroyed();
    }

    IEnumerable<string> Lines()
    {
        var manager = _botsDifficultyManager;
        foreach (var bot in _spawnedBots.Where(bot => !bot.SceneObject.IsDoomed))
            yield return $"{Label.Plain(bot.SceneObject.Name)}: {IndexOf(bot.SkillPreset)}";

        yield return $"Base difficulty: {manager.Difficulty}";
        yield return $"Enemy offset: {manager.GetEnemyBotsDifficultyOffset()}";
        yield return $"Ally offset: {manager.GetAllyBotsDifficultyOffset()}";
        yield return $"Enemy temporary offset: {manager.GetEnemyTemporaryDifficulty()}";
        yield return $"Ally temporary offset: {manager.GetAllyTemporaryDifficulty()}";
        yield return $"Current K/D: {_killDeathRatioTracker.KillDeathRatio}";
        yield return "Last match K/D: " + (_lastMatchKdRatio > 0 ? $"{Math.Round(_lastMatchKdRatio, 2)}" : "N/A");
        if (_lastMatchKillDeathRatioTracker.HasData)
            yield return $"K/D difficulty change: {manager.KdRatioDifficultyChange}";

        yield return $"Additional HP: {_difficultyHealthChange}";
        yield return "";
        yield return "DIFFICULTY AFTER KILLS:</color>";
        yield return $"Kills needed: {manager.GetKillsInARowForDifficultyIncrease()}";
        yield return $"Kills in a row: {manager.KillsInARow}";
        yield return $"Difficulty increase: {manager.GetNextDifficultyIncreaseAfterKills()}";
    }

    int IndexOf(BotSkillPreset preset) => _botsDifficultySettingsSO.SkillPresets.ToList().FindIndex(each => ReferenceEquals(each, preset));
}
