namespace Zarvel.Game.Menus;

/// <summary>The active missions, the longest-running first.</summary>
public sealed class UIMissionsList : Component
{
    public required Template<UIMissionsListItem> _itemTemplate;
    public required Widget _container;

    [Inject] Context _instantiator = null!;
    [Inject] IMissionManager _missionManager = null!;
    readonly List<UIMissionsListItem> _items = [];

    protected override void OnStarted()
    {
        foreach (var mission in _missionManager.ByDuration())
        {
            var item = _instantiator.Create(_itemTemplate, _container.SceneObject);
            item.Set(mission);
            item.OnTimerEnd += OnTimerEnd;
            _items.Add(item);
        }

        _missionManager.OnMissionProgress += OnMissionProgress;
        Post(new MissionListActivityStartEvent());
    }

    protected override void OnDestroyed()
    {
        _missionManager.OnMissionProgress -= OnMissionProgress;
        Post(new MissionListActivityEndEvent());
    }

    void OnMissionProgress(ActiveMission mission, int progressBefore) =>
        _items.Find(item => item.ActiveMission?.SlotId == mission.SlotId)?.Set(mission);

    void OnTimerEnd(MissionRow item) => item.Set(_missionManager.GetActiveMission(item.ActiveMission!.SlotId));
}
