namespace Zarvel.Game.Menus;

/// <summary>A row of the missions screen, which can be selected and claimed, and flips over to the next mission.</summary>
public sealed class MissionListItem : MissionRow
{
    const float FlipSeconds = 0.5f;

    public required Button _selectButton;
    public required Button _claimButton;
    public required Graphic _selectionImage;

    public event Action<MissionListItem>? OnClaimClick;

    public event Action<MissionListItem>? OnSelectClick;

    public bool IsSelected { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetSelected(false);
        _selectButton.Clicked += () => OnSelectClick?.Invoke(this);
        _claimButton.Clicked += () => OnClaimClick?.Invoke(this);
    }

    public void SetSelected(bool selected) => IsSelected = _selectionImage.Active = selected;

    public void AnimateReplace(ActiveMission? replaceMission, Action onReplace)
    {
        Tween.Kill(_selectButton);
        _selectButton.Flip(FlipSeconds, () =>
        {
            Set(replaceMission);
            onReplace();
        });
    }

    protected override void ShowState(ActiveMission mission)
    {
        _progressBar.SceneObject.Active = !mission.IsComplete;
        _claimButton.Active = mission.CanClaim();
        _selectionImage.Colour = ColourOf(mission.Mission.Rarity);
    }
}
