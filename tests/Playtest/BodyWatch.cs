namespace Zarvel.Playtest;

/// <summary>
/// Checks in every frame what a picture shows only once: the body above the floor and out of covers, the camera out of walls.
/// </summary>
sealed class BodyWatch : Component, IFrameStep
{
    const float ToleratedDepth = 0.08f;

    /// <summary>A limb may sweep through a corner between two poses, for less time than an eye needs.</summary>
    const int ToleratedFrames = 2;

    public static readonly LayerMask Solids = LayerMask.Of(GameLayers.Wall, GameLayers.Cover, GameLayers.Crate);

    static readonly Vector3[] WaysOut = [Vector3.Left, Vector3.Right, Vector3.Forward, Vector3.Back, Vector3.Up];

    readonly HashSet<string> _faults = [];
    int _frames;
    int _sunkFrames;
    int _sunkFramesInARow;

    PlayerStance.Stance Stance => SceneObject.Need<PlayerStance>().CurrentStance;

    public void FrameStep()
    {
        _frames++;
        if (Camera.Main is { } camera && IsInWall(camera))
            _faults.Add($"The camera '{camera.Driver?.SceneObject}' was in a wall while {Stance}");

        var sunk = SunkPart(SceneObject);
        (_sunkFrames, _sunkFramesInARow) = sunk is null ? (_sunkFrames, 0) : (_sunkFrames + 1, _sunkFramesInARow + 1);
        if (_sunkFramesInARow > ToleratedFrames)
            _faults.Add($"{sunk!.SceneObject.Name} stuck in a cover or the floor while {Stance}");
    }

    public void Report(Trial trial)
    {
        trial.Figure("framesWatched", _frames);
        trial.Figure("framesWithALimbSunk", _sunkFrames);
        foreach (var fault in _faults)
            trial.Fail(fault);
    }

    /// <summary>It must never aim from inside a wall, and may look from there only while that is cut out of the picture.</summary>
    public static bool IsInWall(Camera camera)
    {
        var walls = new Collider[8];
        return Physics.Touches(camera.SceneObject.Position, camera.Near, Solids, triggers: false)
            || walls.Take(Physics.Overlap(camera.Lens, camera.Near, Solids, walls, triggers: false))
                .Any(wall => camera.Cutaway.StrengthOf(wall) < 1);
    }

    public static Collider? SunkPart(SceneObject fighter) =>
        fighter.Need<PlayerCollidersController>().Colliders.FirstOrDefault(part => IsSunk(part.Bounds.Centre));

    static bool IsSunk(Vector3 point) => point.Y < 0 || WaysOut.All(way => Physics.Touches(point + way * ToleratedDepth, 0, Solids));
}
