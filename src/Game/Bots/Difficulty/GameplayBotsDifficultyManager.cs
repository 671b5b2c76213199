/*
 * Turns kills, deaths and round results into an index into the skill presets, and hands each bot
 * the preset found there. The index adds up the base difficulty, an offset from the launch
 * settings, the side's shift and the bot's personal offset. OnCreated has to deal the personal
 * offsets and load the saved base before bots are admitted. After that, event handlers move the
 * base or the shifts and apply the presets again. Only the base is saved for later matches; shifts
 * and personal offsets live as long as this object.
 */
namespace Zarvel.Game.Bots;

/// <summary>Keeps the bots a match for the host's player: they get better as he kills and wins, and worse as he dies and loses.</summary>
public sealed class GameplayBotsDifficultyManager : BusComponent
{
    public const string DifficultySaveKey = "GameplayDifficulty";

    [Inject] readonly BotsDifficultySettingsSO _settings = null!;
    [Inject] readonly TeamManager _teamManager = null!;
    [Inject] readonly KillSystemManager _killSystemManager = null!;
    [Inject] readonly LastMatchKillDeathRatioTracker _lastMatch = null!;
    [Inject] readonly GameLaunchSettings? _gameLaunchSettings = null;

    readonly Side _enemies = new();
    readonly Side _allies = new();
    int _baseDifficulty;
    bool _overtime;

    /// <summary>An index into the skill presets; 0 during overtime.</summary>
    public int Difficulty => _overtime ? 0 : _baseDifficulty;

    /// <summary>The player's kills of bots since the last raise or his last death.</summary>
    public int KillsForDifficultyIncrease { get; private set; }

    public int KillsInARow { get; private set; }

    /// <summary>What the match before added to the saved difficulty.</summary>
    public int KdRatioDifficultyChange { get; private set; }

    /// <summary>
    /// The last valid index: 49 with the default 50 presets.
    /// </summary>
    int Hardest => _settings.SkillPresets.Count - 1;

    protected override void OnCreated()
    {
        base.OnCreated();
        _enemies.Deal(_settings.EnemyBotsDifficultyOffsets);
        _allies.Deal(_settings.AllyBotsDifficultyOffsets);
        if (_lastMatch.HasData)
            KdRatioDifficultyChange = Maths.RoundToInt(_settings.KDRatioDifficultyChange.Evaluate(_lastMatch.LastMatchKillDeathRatio));

        var saved = Preferences.Get(DifficultySaveKey, _settings.StartingDifficulty);
        // The upper bound is applied last, so it wins if the minimum lies above it, where
        // Math.Clamp would throw. A saved 30 with a correction of -28 gives 2, which the default
        // minimum lifts to 5.
        _baseDifficulty = Math.Min(Math.Max(saved + KdRatioDifficultyChange, _settings.MinBaseDifficulty), Hardest);
    }

    [Subscribe]
    public void OnServerBotSpawnedEvent(ServerBotSpawnedEvent e)
    {
        // Admission comes first because applying the difficulty reads the bot's personal offset.
        SideOf(e.BotController).Admit(e.BotController);
        ApplyDifficultyToBot(e.BotController);
    }

    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e)
    {
        if (e.BeginsGame)
            KillsForDifficultyIncrease = KillsInARow = 0;
    }

    [Subscribe]
    public void OnServerPlayerKilledEvent(ServerPlayerKilledEvent e)
    {
        if (_overtime || _teamManager.GetPlayer(e.KillerNetId) is not { } killer || _teamManager.GetPlayer(e.VictimNetId) is not { } victim)
            return;
        // Past this check exactly one of the two is a bot, so the victim alone tells which way the
        // kill went.
        if (!killer.IsEnemy(victim) || killer.IsBot == victim.IsBot)
            return;

        if (victim.IsBot)
            OnBotKilledByPlayer();
        else
            OnPlayerKilledByBot();
    }

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e)
    {
        if (e.RoundEndReason != RoundEndReason.Score || LocalPlayerTeamController.LocalController is not { } player)
            return;

        var won = e.WinnerTeamId == player.TeamId;
        if (!_settings.UseLegacySettingsAfterScoreGain)
            ShiftSides(won);
        else if (won)
            IncreaseDifficulty(_settings.DifficultyIncreaseOnLocalPlayerScoreGain);
        else
            DecreaseDifficulty(_settings.DifficultyDecreaseOnLocalPlayerScoreLoss);
        // ShiftSides only changes numbers; this call carries them to the bots.
        ApplyAndAnnounce();
    }

    [Subscribe]
    public void OnOverTimeStartedEvent(OverTimeStartedEvent e)
    {
        _overtime = true;
        Post(new BotsDifficultyChangedEvent());
    }

    /// <summary>Whoever beats the easy bots of a practice match has not shown that he is up to better ones.</summary>
    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        if (_gameLaunchSettings is { MatchMetadata.IsPractice: true })
            return;

        // Saves the base and not Difficulty, which reads 0 once overtime has begun and would wipe
        // out the progress.
        Preferences.Set(DifficultySaveKey, _baseDifficulty);
        Preferences.Flush();
    }

    /// <summary>
    /// Not clamped, so the sum can leave the range of the presets; ApplyDifficultyToBot clamps the
    /// final index.
    /// </summary>
    public int GetEnemyBotsDifficulty() => Difficulty + GetEnemyBotsDifficultyOffset() + _enemies.Shift;

    public int GetAllyBotsDifficulty() => Difficulty + GetAllyBotsDifficultyOffset() + _allies.Shift;

    public int GetEnemyBotsDifficultyOffset() => _gameLaunchSettings?.BotsDifficultySettings.EnemyBotsDifficultyOffset ?? 0;

    public int GetAllyBotsDifficultyOffset() => _gameLaunchSettings?.BotsDifficultySettings.AllyBotsDifficultyOffset ?? 0;

    public int GetEnemyTemporaryDifficulty() => _enemies.Shift;

    public int GetAllyTemporaryDifficulty() => _allies.Shift;

    /// <summary>
    /// With 50 presets a base of 30 is read at 30 / 49, about 0.61 along the curve.
    /// </summary>
    public int GetKillsInARowForDifficultyIncrease() =>
        Maths.RoundToInt(_settings.KillsInARowForDifficultyIncreaseCurve.Evaluate(_settings.PlaceOnScale(_baseDifficulty)));

    /// <summary>
    /// Reads the whole streak, which a raise does not reset, so a later raise in the same streak is
    /// looked up further along the curve.
    /// </summary>
    public int GetNextDifficultyIncreaseAfterKills() =>
        Maths.FloorToInt(_settings.DifficultyIncreaseAfterKillsInARowCurve.Evaluate(KillsInARow));

    public void IncreaseDifficulty(int change)
    {
        // At the top there is nothing to raise, so no bot is touched and no event is posted.
        if (_baseDifficulty == Hardest)
            return;

        _baseDifficulty = Math.Min(_baseDifficulty + change, Hardest);
        ApplyAndAnnounce();
    }

    public void DecreaseDifficulty(int change)
    {
        if (_baseDifficulty == 0)
            return;

        // With the defaults a death at base 6 leads to 5, not 4.
        _baseDifficulty = Math.Max(_baseDifficulty - change, _settings.MinBaseDifficulty);
        ApplyAndAnnounce();
    }

    public void ApplyDifficultyToAllBots()
    {
        foreach (var bot in _teamManager.Players.Values.Where(player => player.IsBot))
            ApplyDifficultyToBot(bot);
    }

    public void ApplyDifficultyToBot(PlayerTeamController bot)
    {
        if (bot.Get<BotParameters>() is not { } parameters)
        {
            Log.Info($"BotParameters not found in object {bot}");
            return;
        }

        var side = SideOf(bot);
        // Base 30, launch offset 0, shift 2 and personal offset -3 give preset 29.
        var index = (side == _enemies ? GetEnemyBotsDifficulty() : GetAllyBotsDifficulty()) + side.OffsetOf(bot);
        parameters.SkillPreset = _settings.SkillPresets[Math.Clamp(index, 0, Hardest)];
        // A bot without a player system still gets its preset, only the money multiplier is
        // skipped.
        _killSystemManager.GetPlayerSystem(bot.Identity.MappedNetId)
            ?.Data.SetMoneyEarnedMultiplier(parameters.SkillPreset.MoneyEarnedMultiplier);
    }

    void OnBotKilledByPlayer()
    {
        KillsInARow++;
        // The threshold is read at the base before the raise, and this kill already counts towards
        // it.
        if (++KillsForDifficultyIncrease < GetKillsInARowForDifficultyIncrease())
            return;

        KillsForDifficultyIncrease = 0;
        IncreaseDifficulty(GetNextDifficultyIncreaseAfterKills());
        Post(new DifficultyKillsInARowChangedEvent());
    }

    void OnPlayerKilledByBot()
    {
        KillsForDifficultyIncrease = KillsInARow = 0;
        DecreaseDifficulty(_settings.DifficultyDecreaseOnDeath);
        Post(new DifficultyKillsInARowChangedEvent());
    }

    void ShiftSides(bool won)
    {
        // Shifts add up over the rounds: two wins at 2 each make 4.
        _enemies.Shift += won
            ? _settings.EnemyDifficultyChangeOnLocalPlayerScoreGain
            : _settings.EnemyDifficultyChangeOnLocalPlayerScoreLoss;
        _allies.Shift += won ? _settings.AllyDifficultyChangeOnLocalPlayerScoreGain : _settings.AllyDifficultyChangeOnLocalPlayerScoreLoss;
    }

    void ApplyAndAnnounce()
    {
        ApplyDifficultyToAllBots();
        Post(new BotsDifficultyChangedEvent());
    }

    Side SideOf(PlayerTeamController bot) => bot.IsEnemyOfLocalPlayer() ? _enemies : _allies;

    /// <summary>The bots of one team: how far round results have shifted them all, and each one's personal offset.</summary>
    sealed class Side
    {
        readonly Dictionary<PlayerTeamController, int> _offsets = [];
        readonly List<int> _available = [];

        public int Shift { get; set; }

        /// <summary>
        /// Shuffled so that chance decides which bot gets which offset; call it before the first
        /// Admit.
        /// </summary>
        public void Deal(IEnumerable<int> offsets)
        {
            _available.AddRange(offsets);
            App.Current.Random.Shuffle(_available);
        }

        public void Admit(PlayerTeamController bot)
        {
            // The number of bots served is also the index of the next offset. With three offsets,
            // three different bots take one each and a fourth gets no entry, which OffsetOf
            // reports as 0.
            if (_offsets.Count < _available.Count)
                _offsets[bot] = _available[_offsets.Count];
        }

        public int OffsetOf(PlayerTeamController bot) => _offsets.GetValueOrDefault(bot);
    }
}
