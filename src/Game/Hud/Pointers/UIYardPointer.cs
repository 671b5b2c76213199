namespace Zarvel.Game.Hud;

/// <summary>The sign over the yard's next goal. It never leaves the screen: out of view it waits at the side to turn to.</summary>
public sealed class UIYardPointer : SignMarker
{
    public required Colour _neutralColor, _blueColor, _redColor;
    public required Panel _pointerBackground;
    public required Label _yardText;
    public required Widget _maxYPositionTransform;
    public UIDistanceText? _distanceText;
    public DistanceScale _scales = new();
    public float _margin = 100;
    [Inject] GameModeBase _gameModeBase = null!;
    Vector3? _targetPosition;
    bool _modelLoaded;

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e) => _modelLoaded = true;

    [Subscribe]
    public void OnYardGuidPointerSet(YardGuidPointerSetEvent e)
    {
        _targetPosition = e.YardPointer.SceneObject.Position;
        _yardText.Set($"{e.YardPointer.YardPoints}");
        SetOwnershipColor(e.YardPointer.TeamOwnership);
    }

    public void SetOwnershipColor(Ownership ownership) =>
        _pointerBackground.Colour = LocalSide.Pick(ownership, _blueColor, _redColor, _neutralColor);

    protected override void Follow(Camera camera)
    {
        Widget.Alpha = _targetPosition is null ? 0 : 1;
        if (!_modelLoaded || LocalSide.Player is not { } player)
            return;

        if (_gameModeBase.GameModeType == GameModeType.YardModeBall)
        {
            SceneObject.Destroy();
            return;
        }

        if (_targetPosition is not { } target)
            return;

        var distance = MaldrekUtilities.ZeroYDistance(target, player.SceneObject.Position);
        _distanceText?.UpdateDistance((int)distance);
        SetPointerScale(distance);
        SetPointerPosition(target, camera, distance);
    }

    void SetPointerScale(float distance) => _pointerBackground.Scale = new Vector2(_scales.At(distance));

    void SetPointerPosition(Vector3 target, Camera camera, float distance)
    {
        var (seen, middle) = (camera.ToScreen(target), Screen.Size / 2);
        Vector2 place = new(seen.X, seen.Y);
        if (seen.Z < 0)
            place = new Vector2(seen.X > middle.X ? 0 : Screen.Width, middle.Y);
        else if (seen.X < 0 || seen.X > Screen.Width)
            place.Y = middle.Y * (1 + Maths.Clamp01(seen.Z / distance));

        var edge = Widget.ScaleFactor * (_margin + _pointerBackground.Size.X / 2 * _pointerBackground.Scale.X);
        place.X = Maths.Clamp(place.X, edge, Screen.Width - edge);
        place.Y = Math.Min(place.Y, _maxYPositionTransform.ScreenPosition.Y);
        Widget.Marks = place.X == seen.X ? target : null;
        MakeWay(Widget.CoveredAt(place), camera);
        Widget.PlaceAt(place + Shift);
    }
}
