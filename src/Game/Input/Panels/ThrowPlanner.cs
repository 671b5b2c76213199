using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Input;

/// <summary>Works out the throw that fits the local fighter's stance and lean.</summary>
public sealed class ThrowPlanner(ThrowerSettings settings, PlayerStanceInformer stance) : BusService
{
    const float NoticeableLean = 0.1f;

    float _currentLeanOut;

    public SceneObject? AimTransform { get; private set; }
    public Stance Stance => stance.Stance;
    public int LeanOutDirection => stance.LeanOutDirection;
    public bool InCover => Stance.Has(Stance.NearObstacle | Stance.LookingAtObstacle);
    public bool Crouched => Stance.HasAny(Stance.Crouching | Stance.StandingFromCrouch);

    [Subscribe]
    public void OnSetThrowerContainers(SetThrowerContainersEvent e) => AimTransform = e.AimTransform;

    [Subscribe]
    public void OnCurrentLeanOutChanged(CurrentLeanOutChangedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            _currentLeanOut = e.CurrentLeanOut;
    }

    /// <summary>An overarm or underarm throw, at shares from 0 to 1 of that throw's distances and of its angles.</summary>
    public ThrowInfo Plan(bool underarm, float distanceShare, float heightShare)
    {
        var type = TypeOfThrow(underarm);
        var offset = StartsBesideCover(underarm) ? settings.LeanThrowOffsetX * LeanOutDirection : settings.DefaultThrowOffsetX;
        var item = settings.Get(type);
        var distance = Maths.Lerp(item.MinDistance, item.MaxDistance, distanceShare);
        var steepest = Maths.Clamp01(settings.MaxAngleOverDistance.Evaluate(distanceShare));
        var angle = Maths.Lerp(item.MinAngle, item.MaxAngle, heightShare * steepest);
        var height = AimTransform is { } aim ? Math.Max(item.CalculateStartPosition(aim.Position, aim.Forward, offset).Y, 0) : 0;
        var speed = Trajectory.VelocityToReachDistanceWithInitialHeight(distance, angle, height, -settings.GrenadeGravity.Y);
        return new ThrowInfo(speed, angle, offset, settings.GrenadeGravity, type);
    }

    ThrowType TypeOfThrow(bool underarm)
    {
        if (Stance.Has(Stance.CarryingShield) || (underarm && InCover && Crouched))
            return ThrowType.HighBehindCover;
        return underarm ? ThrowType.Low : ThrowType.High;
    }

    bool StartsBesideCover(bool underarm)
    {
        var leaning = Math.Abs(_currentLeanOut) > NoticeableLean;
        return underarm ? leaning || (InCover && !Crouched) : leaning && !(InCover && Crouched);
    }
}
