namespace Zarvel.Game.Player;

/// <summary>Keeps a copy of the local player's stance for the match interface, which is there before his fighter is.</summary>
public sealed class PlayerStanceInformer : BusService
{
    bool _slidingToCrouch;
    bool _slidingToCover;
    bool _slidingLeftCornerAvailable;
    bool _slidingRightCornerAvailable;

    public PlayerStance.Stance Stance { get; private set; }
    public int LeanOutDirection { get; private set; } = 1;
    public bool SlidingToCover => Sliding() && _slidingToCover;
    public bool SlidingToCrouch => Sliding() && _slidingToCrouch;

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            Stance = e.Stance;
    }

    [Subscribe]
    public void OnLeanOutDirectionChanged(LeanOutDirectionChangedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            LeanOutDirection = e.LeanOutDirection;
    }

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;
        _slidingToCrouch = MaldrekUtilities.IsCrouchingHeight(e.ObstacleData.Height);
        _slidingToCover = e.ObstacleData.HasCover;
        _slidingLeftCornerAvailable = e.ObstacleData.LeftCornerAvailable;
        _slidingRightCornerAvailable = e.ObstacleData.RightCornerAvailable;
    }

    public bool Sliding() => MaldrekUtilities.IsSliding(Stance);

    public bool PlayerIsCrouchingOrStandingFromCrouch() =>
        Stance.HasAny(PlayerStance.Stance.Crouching | PlayerStance.Stance.StandingFromCrouch);

    public bool StandingInCover() => Stance.Has(PlayerStance.Stance.StandingInCover);

    public bool ChangingWeapon() => Stance.Has(PlayerStance.Stance.ChangingWeapon);

    public bool LookingAtObstacle() => Stance.Has(PlayerStance.Stance.LookingAtObstacle);

    public bool Aiming() => Stance.Has(PlayerStance.Stance.Aiming);

    public bool CanShowLeanOutIndicators() =>
        Stance.Has(PlayerStance.Stance.CanLeanOut) ||
        (SlidingToCover && MaldrekUtilities.CanLeanOut(LeanOutDirection, _slidingLeftCornerAvailable, _slidingRightCornerAvailable));
}
