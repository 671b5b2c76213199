namespace Zarvel.Game.Hud;

/// <summary>An arrow to the pillar of the next zone that the local side must take.</summary>
public sealed class UINodePointers : WorldMarker
{
    public float _nodePointerYOffset;
    public required Widget _pointer;
    TerritoryModeManager? _territoryManager;
    SceneObject? _transformToMonitor;
    UIPillarMarker? _badge;

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => UpdateNextZoneToTakeOver();

    [Subscribe]
    public void OnZoneOwnershipChanged(ZoneOwnershipChangedEvent e) => UpdateNextZoneToTakeOver();

    public void UpdateNextZoneToTakeOver()
    {
        if (_territoryManager is null || LocalSide.Player is not { } player)
            return;

        var zone = _territoryManager.GetNextZoneToTakeOver(player.Team);
        if (zone is null)
            _pointer.Active = false;
        else if (zone.Pillar is { } pillar)
            PointAt(pillar);
    }

    protected override void OnCreated()
    {
        _territoryManager = Scenes.Find<TerritoryModeManager>();
        base.OnCreated();
    }

    protected override void Follow(Camera camera)
    {
        if (_transformToMonitor.Exists())
            _pointer.KeepOnScreen(_transformToMonitor.Position + Vector3.Up * _nodePointerYOffset, camera, _badge?.Shift ?? default);
    }

    /// <summary>Where the pillar's badge makes way, the arrow goes with it.</summary>
    void PointAt(PillarBase pillar)
    {
        _badge?.Word = null;
        _badge = SceneObject.GetAll<UIPillarMarker>(In.Children).Find(badge => badge.Pillar == pillar);
        _badge?.Word = _pointer;
        (_pointer.Active, _transformToMonitor) = (true, pillar.SceneObject);
    }
}
