namespace Zarvel.Game.Menus;

/// <summary>One mission of a list: its progress, its reward and the time that is left.</summary>
public abstract class MissionRow : MissionView
{
    public required Label _nameText;
    public required Label _progressText;
    public required Label _rewardFameText;
    public required Label _rarityText;
    public required Label _timerText;
    public required UIAdvancedCountdownTimer _countdownTimer;
    public required Picture _iconImage;
    public required UIDeltaSizeProgressBar _progressBar;
    public required Graphic _backgroundImage;

    public event Action<MissionRow>? OnTimerEnd;

    public ActiveMission? ActiveMission { get; private set; }

    protected override void OnCreated() => _countdownTimer.OnTimerEnd += () => OnTimerEnd?.Invoke(this);

    /// <summary>An empty slot hides the row.</summary>
    public void Set(ActiveMission? activeMission)
    {
        SceneObject.Active = activeMission is not null;
        if (activeMission is null)
            return;

        ActiveMission = activeMission;
        var mission = activeMission.Mission;
        _nameText.Text = mission.DisplayedName;
        _iconImage.Sprite = MissionResourceUtils.LoadIcon(mission.IconSpriteRes);
        _rewardFameText.Text = StringFormat.FormatWithCommas(mission.Rewards.Fame);
        ShowRarity(mission.Rarity, _rarityText);
        _backgroundImage.Colour = _timerText.Colour = ColourOf(mission.Rarity);

        SetProgressText(_progressText, activeMission.CurrentProgress, mission.MaxProgress);
        _progressBar.SetSizePercentage(mission.GetProgressPercentage01(activeMission.CurrentProgress));
        _progressText.Active = _timerText.Active = !activeMission.IsComplete;
        _countdownTimer.SceneObject.Active = mission.Duration != MissionDuration.OneMatch && !activeMission.IsComplete;
        _countdownTimer.SetEndTime(activeMission.UtcEndTime);
        ShowState(activeMission);
    }

    /// <summary>Shows what this kind of row has to say about a mission that is complete, or is not.</summary>
    protected abstract void ShowState(ActiveMission mission);
}
