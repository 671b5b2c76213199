namespace Zarvel.Game.Hud;

/// <summary>An arrow to the one object that a tutorial wants looked at.</summary>
public sealed class UIPointerManager : WorldMarker
{
    public float _nodePointerYOffset;
    public required Widget _pointer;
    public bool _showPointer = true;
    SceneObject? _transformToMonitor;

    [Subscribe]
    public void OnRegisterTransformToPoint(RegisterTransformToPointEvent e) =>
        (_pointer.Active, _transformToMonitor) = (true, e.TransformToMonitor);

    [Subscribe]
    public void OnUnRegisterTransformToPoint(UnRegisterTransformToPointEvent e) => (_pointer.Active, _transformToMonitor) = (false, null);

    [Subscribe]
    public void OnShowPointer(ShowPointerEvent e) => _showPointer = true;

    [Subscribe]
    public void OnHidePointer(HidePointerEvent e) => _showPointer = false;

    protected override void Follow(Camera camera)
    {
        if (_showPointer && _transformToMonitor.Exists())
            _pointer.KeepOnScreen(_transformToMonitor.Position + Vector3.Up * _nodePointerYOffset, camera);
    }
}
