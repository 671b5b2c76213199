namespace Zarvel.Game.Bots;

/// <summary>Turns the bot to look down the line, the way its team pushes.</summary>
public sealed class RotateTowardsNextZone : TurningTask
{
    Vector3 _direction;

    ZoneLine Line => field ??= new ZoneLine(SceneObject);

    protected override void OnStart()
    {
        base.OnStart();
        _direction = Body.SceneObject.Forward;
        if (Line.Current is not { } zone)
            Log.Error("Unable to find YardZone at transform's position", SceneObject);
        else if (Line.After(zone) is { } next)
            _direction = next.SceneObject.Position - zone.SceneObject.Position;
    }

    protected override TreeStatus OnUpdate() => TurnTo(_direction);
}
