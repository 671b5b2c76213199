namespace Zarvel.Game.Menus;

/// <summary>One mission of the list: its progress, its reward and the time that is left.</summary>
public sealed class UIMissionsListItem : Component
{
    public required Label _nameText;
    public required Label _progressText;
    public required Label _maxProgressText;
    public required Label _rewardFameText;
    public required Label _rarityText;
    public required Label _timerText;
    public required UIAdvancedCountdownTimer _countdownTimer;
    public required Picture _iconImage;
    public required Widget _completeImage;
    public required UIDeltaSizeProgressBar _progressBar;
    public required Graphic _backgroundImage;
    public Colour _goldColor = Colour.White;
    public Colour _silverColor = Colour.White;
    public Colour _bronzeColor = Colour.White;

    public event Action<UIMissionsListItem>? OnTimerEnd;

    public ActiveMission? ActiveMission { get; private set; }

    protected override void OnCreated() => _countdownTimer.OnTimerEnd += () => OnTimerEnd?.Invoke(this);

    /// <summary>An empty slot hides the item.</summary>
    public void Set(ActiveMission? activeMission)
    {
        SceneObject.Active = activeMission is not null;
        if (activeMission is null)
            return;

        ActiveMission = activeMission;
        var mission = activeMission.Mission;
        _nameText.Text = mission.DisplayedName;
        _iconImage.Sprite = mission.IconSpriteRes;
        _rewardFameText.Text = StringFormat.FormatWithCommas(mission.Rewards.Fame);
        ShowProgress(activeMission);
        ShowRarity(mission.Rarity);
        _countdownTimer.SceneObject.Active = mission.Duration != MissionDuration.OneMatch && !activeMission.IsComplete;
        _countdownTimer.SetEndTime(activeMission.UtcEndTime);
    }

    void ShowProgress(ActiveMission mission)
    {
        var max = mission.Mission.MaxProgress;
        _progressText.Text = $"{mission.CurrentProgress}/<color=#FAFF01>{max}</color>";
        _maxProgressText.Set(max);
        _progressText.Active = _timerText.Active = !mission.IsComplete;
        _completeImage.Active = mission.IsComplete;
        _progressBar.SetSizePercentage(max > 0 ? mission.CurrentProgress / (float)max : 1);
    }

    void ShowRarity(MissionRarity rarity)
    {
        _rarityText.Text = rarity.ToString().ToLowerInvariant();
        _backgroundImage.Colour = _rarityText.Colour = _timerText.Colour = rarity switch
        {
            MissionRarity.Gold => _goldColor,
            MissionRarity.Silver => _silverColor,
            _ => _bronzeColor,
        };
    }
}
