using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Playtest;

/// <summary>Counts how often the camera over a fighter's shoulder jumps, loses him or touches a wall.</summary>
sealed class ViewWatch
{
    /// <summary>Units in one frame, beyond what following and turning explain.</summary>
    const float Snap = 0.4f, Leap = 1;

    Vector3? _arm;
    int _frames, _snaps, _leaps, _lost, _sunk, _slideFrames, _wholeSlideFrames;
    float _rate, _length, _travel;

    public int FramesInWalls { get; private set; }

    public object Figures => new
    {
        snapsAMinute = Per(_snaps * 60 * _rate, _frames),
        leapsAMinute = Per(_leaps * 60 * _rate, _frames),
        percentOutOfPicture = Per(100 * _lost, _frames),
        percentOfSlidesSeenWhole = Per(100 * _wholeSlideFrames, _slideFrames),
        framesWithALimbSunk = _sunk,
        meanArm = Per(_length, _frames),
        armTravelASecond = Per(_travel * _rate, _frames),
    };

    public void Look(PlayerTeamController fighter)
    {
        var camera = Camera.Main!;
        var before = _arm;
        _arm = null;
        if (!fighter.Vitals.IsAlive || camera.Driver?.Follow?.Root != fighter.SceneObject || fighter.Body.Head is not { } head)
            return;

        var (eye, rotation, _, pivot) = camera.State;
        var arm = rotation.Inverted * (eye - pivot);
        var step = Vector3.Distance(before ?? arm, arm);
        var seen = Sees(camera, head.Position) && !fighter.SceneObject.Need<NearBodyHider>().Hides;
        _arm = arm;
        _rate = App.Current.Rate;
        _frames++;
        _length += arm.Length();
        _travel += step;
        _snaps += step > Snap ? 1 : 0;
        _leaps += step > Leap ? 1 : 0;
        _lost += seen ? 0 : 1;
        _sunk += BodyWatch.SunkPart(fighter.SceneObject) is null ? 0 : 1;
        FramesInWalls += Physics.Touches(eye, camera.Near, BodyWatch.Solids, triggers: false) ? 1 : 0;

        var stance = fighter.SceneObject.Need<PlayerStance>().CurrentStance;
        if (!stance.Has(Stance.AnySlide) || stance.Has(Stance.RunningDuringSlide))
            return;
        _slideFrames++;
        _wholeSlideFrames += seen && Sees(camera, fighter.SceneObject.Position) ? 1 : 0;
    }

    static bool Sees(Camera camera, Vector3 point) => camera.ToViewport(point) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    static double Per(float amount, int frames) => Math.Round(amount / Math.Max(1, frames), 2);
}
