namespace Zarvel.Playtest;

/// <summary>Checks in every frame what a picture shows only once: the body above the floor and out of covers, the camera out of walls.</summary>
sealed class BodyWatch : Component, IFrameStep
{
    const float ToleratedDepth = 0.08f;

    public static readonly LayerMask Solids = LayerMask.Of(GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);

    readonly Dictionary<string, int> _faults = [];
    float _lowestPoint;
    int _frames;

    public void FrameStep()
    {
        _frames++;
        if (Camera.Main is { } camera && Physics.Touches(camera.SceneObject.Position, camera.Near, Solids))
            Note("the camera in a wall");
        foreach (var part in SceneObject.Need<PlayerCollidersController>().Colliders)
        {
            var bounds = part.Bounds;
            _lowestPoint = MathF.Min(_lowestPoint, bounds.Min.Y);
            if (bounds.Centre.Y < 0)
                Note($"{part.SceneObject.Name} in the floor");
            if (IsDeepInside(bounds.Centre))
                Note($"{part.SceneObject.Name} in a cover");
        }
    }

    public void Report(Trial trial)
    {
        trial.Figure("framesWatched", _frames);
        trial.Figure("lowestHitBox", _lowestPoint);
        foreach (var (fault, frames) in _faults)
            trial.Fail($"{frames} frames with {fault}");
    }

    static bool IsDeepInside(Vector3 point) =>
        new[] { Vector3.Left, Vector3.Right, Vector3.Forward, Vector3.Back, Vector3.Up }.All(way => Physics.Touches(point + way * ToleratedDepth, 0, Solids));

    void Note(string fault)
    {
        var when = $"{fault} while {SceneObject.Need<PlayerStance>().CurrentStance}";
        _faults[when] = _faults.GetValueOrDefault(when) + 1;
    }
}
