using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Playtest;

/// <summary>Counts how often the camera over a fighter's shoulder jumps, loses him or shows the inside of a wall.</summary>
sealed class ViewWatch
{
    /// <summary>Units in one frame, beyond what following and turning explain.</summary>
    const float Snap = 0.4f, Leap = 1;

    const float SecondsToFall = 2;

    /// <summary>A picture is looked at closely only every so many frames.</summary>
    const int FramesAPicture = 3;

    readonly PictureWatch _pictures = new();

    Vector3? _arm;
    float _secondsDead;
    int _frames, _snaps, _leaps, _lost, _cut, _sunk, _slideFrames, _wholeSlideFrames, _deaths, _deathsSeen;
    float _rate, _length, _travel;

    public int FramesInWalls { get; private set; }

    public double LeapsAMinute => Per(_leaps * 60 * _rate, _frames);

    public double PercentOutOfPicture => Per(100 * _lost, _frames);

    public double PercentOfPicturesHidden => _pictures.PercentHidden;

    public double PercentOfPicturesWithOutside => _pictures.PercentOutside;

    public double PercentOfDeathsSeen => Per(100 * _deathsSeen, _deaths);

    public object Figures => new
    {
        snapsAMinute = Per(_snaps * 60 * _rate, _frames),
        leapsAMinute = LeapsAMinute,
        percentOutOfPicture = PercentOutOfPicture,
        percentOfPicturesHidden = PercentOfPicturesHidden,
        percentOfPicturesWithOutside = PercentOfPicturesWithOutside,
        percentCutAway = Per(100 * _cut, _frames),
        deaths = _deaths,
        percentOfDeathsSeen = PercentOfDeathsSeen,
        percentOfSlidesSeenWhole = Per(100 * _wholeSlideFrames, _slideFrames),
        framesWithALimbSunk = _sunk,
        meanArm = Per(_length, _frames),
        armTravelASecond = Per(_travel * _rate, _frames),
    };

    public void Look(PlayerTeamController fighter)
    {
        LookAtLiving(Camera.Main!, fighter);
        LookAtDead(Camera.Main!, fighter);
    }

    void LookAtLiving(Camera camera, PlayerTeamController fighter)
    {
        var before = _arm;
        _arm = null;
        if (!fighter.Vitals.IsAlive || camera.Driver?.Follow?.Root != fighter.SceneObject || fighter.Body.Head is not { } head)
            return;

        var (eye, rotation, _, pivot) = camera.State;
        var arm = rotation.Inverted * (eye - pivot);
        var step = Vector3.Distance(before ?? arm, arm);
        var seen = Sees(camera, head.Position) && !fighter.SceneObject.Need<NearBodyHider>().IsTooNear
            && IsInSight(camera, head.Position, throughCuts: true);
        _arm = arm;
        _rate = App.Current.Rate;
        if (_frames++ % FramesAPicture == 0)
            _pictures.Look(camera);
        _length += arm.Length();
        _travel += step;
        _snaps += step > Snap ? 1 : 0;
        _leaps += step > Leap ? 1 : 0;
        _lost += seen ? 0 : 1;
        _cut += IsCutting(camera) ? 1 : 0;
        _sunk += BodyWatch.SunkPart(fighter.SceneObject) is null ? 0 : 1;
        FramesInWalls += BodyWatch.IsInWall(camera) ? 1 : 0;

        var stance = fighter.SceneObject.Need<PlayerStance>().CurrentStance;
        if (!stance.Has(Stance.AnySlide) || stance.Has(Stance.RunningDuringSlide))
            return;
        _slideFrames++;
        _wholeSlideFrames += seen && Sees(camera, fighter.SceneObject.Position) ? 1 : 0;
    }

    void LookAtDead(Camera camera, PlayerTeamController fighter)
    {
        var before = _secondsDead;
        _secondsDead = !fighter.Vitals.IsAlive && camera.Driver is { FacesFollowed: true } ? before + Time.Delta : 0;
        if (before >= SecondsToFall || _secondsDead < SecondsToFall)
            return;

        var chest = BodyPart.Find(fighter.SceneObject, BodyPart.BodyPartType.Chest)!.Position;
        _deaths++;
        _deathsSeen += Sees(camera, chest) && IsInSight(camera, chest, throughCuts: false) ? 1 : 0;
    }

    public static bool IsCutting(Camera camera) => camera.Cutaway.Cuts.ToArray().Any(cut => cut.Strength > 0);

    static bool IsInSight(Camera camera, Vector3 point, bool throughCuts)
    {
        var (way, walls) = (camera.Lens - point, new Hit[8]);
        return walls.Take(Physics.CastAll(point, way, way.Length(), BodyWatch.Solids, walls, triggers: false))
            .All(wall => throughCuts && camera.Cutaway.StrengthOf(wall.Collider) > 0.5f);
    }

    static bool Sees(Camera camera, Vector3 point) => camera.ToViewport(point) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    static double Per(float amount, int frames) => Math.Round(amount / Math.Max(1, frames), 2);
}
