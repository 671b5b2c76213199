namespace Zarvel.Game.Menus;

/// <summary>The missions screen: the three slots, what the selected one asks for, and the claims.</summary>
public sealed class MissionListActivity : MissionView
{
    public const string Path = "UI/Activities/MissionListActivity";

    public required Template<MissionListItem> _itemTemplate;
    public required Widget _container;
    public required ModelView _previewRoot;
    public required Label _nameText;
    public required Label _descriptionText;
    public required Label _rarityText;

    /// <summary>Puts the player's keys into a description.</summary>
    public required Func<string, string> _withKeys;

    [Inject] Context _instantiator = null!;
    [Inject] UIToastMessage _toast = null!;
    [Inject] IMissionManager _missionManager = null!;
    readonly List<MissionListItem> _items = [];
    MissionListItem? _selected;

    protected override void OnStarted()
    {
        _items.AddRange(_missionManager.ByDuration().Select(SpawnItem));
        SetSelected(FindItemReadyToClaim() ?? _items.FirstOrDefault());
        _missionManager.OnMissionProgress += MissionManager_OnMissionProgress;
        Post(new MissionListActivityStartEvent());
    }

    protected override void OnDestroyed()
    {
        _missionManager.OnMissionProgress -= MissionManager_OnMissionProgress;
        Post(new MissionListActivityEndEvent());
    }

    void MissionManager_OnMissionProgress(ActiveMission mission, int progressBefore) =>
        _items.Find(item => item.ActiveMission!.SlotId == mission.SlotId)?.Set(mission);

    void Item_OnClaimClick(MissionListItem item)
    {
        if (!item.ActiveMission!.CanClaim())
        {
            _toast.Show("Failed to claim!");
            return;
        }

        _missionManager.Claim(item.ActiveMission.SlotId);
        Flip(item, select: true);

        // A claim also starts those missions again whose time is up, and their rows must not go on offering a claim.
        foreach (var other in _items.Where(other => other != item && !other.ActiveMission!.IsClaimed))
            other.Set(_missionManager.GetActiveMission(other.ActiveMission!.SlotId));
    }

    void Item_OnTimerEnd(MissionListItem item) => Flip(item, select: false);

    MissionListItem SpawnItem(ActiveMission mission)
    {
        var item = _instantiator.Create(_itemTemplate, _container.SceneObject);
        item.Set(mission);
        item.OnClaimClick += Item_OnClaimClick;
        item.OnSelectClick += SetSelected;
        item.OnTimerEnd += _ => Item_OnTimerEnd(item);
        return item;
    }

    MissionListItem? FindItemReadyToClaim() => _items.Find(item => item.ActiveMission!.CanClaim());

    /// <summary>Turns the row over to whatever its slot holds now.</summary>
    void Flip(MissionListItem item, bool select) => item.AnimateReplace(_missionManager.GetActiveMission(item.ActiveMission!.SlotId), () =>
    {
        if (!select && item != _selected)
            return;

        SetSelected(null);
        SetSelected(item);
    });

    void SetSelected(MissionListItem? item)
    {
        if (item == _selected)
            return;

        _selected?.SetSelected(false);
        _selected = item;
        if (item?.ActiveMission?.Mission is not { } mission)
            return;

        item.SetSelected(true);
        _nameText.Text = mission.DisplayedName;
        _descriptionText.Text = _withKeys(mission.Description);
        ShowRarity(mission.Rarity, _rarityText);
        SpawnAndReplacePreview(mission.PreviewTemplateRes);
    }

    void SpawnAndReplacePreview(string resName)
    {
        var preview = MissionResourceUtils.LoadPreview(resName);
        if (preview is null && resName != "")
            Log.Error($"There is no mission preview \"{resName}\".");
        _previewRoot.Show(preview);
    }
}
