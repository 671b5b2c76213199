namespace Zarvel.Game.Player;

// What is decided anew in every frame.
public abstract partial class PlayerStance
{
    void RunStanceLogic()
    {
        if (!ObstacleFound && CurrentStance.Has(Stance.NearObstacle))
            ResetStance();
        MoveCloserToWall();
        _obstacleDetection.UpdateClosestObstacleData();
        OnObstacleDataUpdated();
        UpdateStance(CurrentStance);
        CountDownToHide();
    }

    void UpdateStance(Stance stance)
    {
        ObstacleNormal = Vector3.Zero;
        stance &= ~StanceBits.Recomputed;
        if (_dead)
        {
            SetStance(stance | Stance.Dead);
            return;
        }

        stance = stance
            .With(Stance.Reloading, _weaponController?.CurrentWeapon?.Reloading == true)
            .With(Stance.ChangingWeapon, _weaponController?.ChangingWeapon == true);
        if (CanCover(stance))
        {
            stance |= FaceObstacle();
            if (!stance.Has(Stance.Dodging))
                stance = SetStandingOrCrouchingStance(stance);
        }

        SetStance(stance);
    }

    Stance FaceObstacle()
    {
        ObstacleHeight = ObstacleFound ? _obstacleDetection.Height : 0;
        if (!ObstacleFound)
            return 0;

        ObstacleNormal = _obstacleDetection.Normal;
        WallCheckTransform.LookAt(WallCheckTransform.Position - ObstacleNormal);
        return Stance.NearObstacle.With(Stance.LookingAtObstacle, IsTowardsObstacle(CameraContainer.Forward));
    }

    Stance SetStandingOrCrouchingStance(Stance stance)
    {
        var behindLowCover = CrouchEnabled() && MaldrekUtilities.IsCrouchingHeight(ObstacleHeight);
        stance = (stance & ~StanceBits.Postures) | (behindLowCover ? PostureBehindLowCover(stance) : Stance.Standing);
        if (!stance.Has(Stance.Standing))
            return stance.With(Stance.CanLeanOut, CanCrouchCover());

        var high = ObstacleHeight >= MaldrekUtilities.ObstacleMaxHeightForCrouch;
        stance = stance.With(Stance.HighObstacle, high);
        if (!stance.Has(Stance.LookingAtObstacle) || !CanStandCover() || ObstacleHeight <= 0)
            return stance;

        stance |= Stance.StandingInCover;
        if (!high)
            return stance & ~Stance.LookingAtObstacle;
        var atCorner = HasCover && MaldrekUtilities.CanLeanOut(LeanOutDirection, LeftCornerAvailable, RightCornerAvailable);
        return stance.With(Stance.CanLeanOut, atCorner);
    }

    Stance PostureBehindLowCover(Stance stance)
    {
        var secondaryFire = _weaponController?.CurrentWeapon?.UsingSecondaryFireMode == true;
        if (Aiming && _playerLeanOutController.Leaning && !secondaryFire)
            return Stance.StandingFromCrouch;
        if (!Aiming || secondaryFire || stance.Has(Stance.Throwing))
            return CanCrouchCover() ? Stance.Crouching : 0;
        return AimStartInputDragDirection == 1 ? Stance.Standing : Stance.Crouching;
    }

    void MoveCloserToWall()
    {
        if (_moveToWallRaycastTimer < MoveToWallRaycastTimeNeeded)
        {
            _moveToWallRaycastTimer += Time.Delta;
            return;
        }

        if (!CurrentStance.Has(Stance.LookingAtObstacle) || ObstacleNormal.Same(Vector3.Zero) || MovementController.Moving)
            return;

        var position = SceneObject.Position;
        var wall = Physics.Cast(position, -ObstacleNormal, _obstacleDetectionSettings.MaxWallSnapDistance, WallRaycastMask);
        var gap = MaldrekUtilities.ZeroYDistance(position, wall.Point) - MovementController.CharacterControllerRadius;

        // A whole unit is more than any gap: the wall itself stops the move.
        if (wall.Found && gap > _obstacleDetectionSettings.MinWallSnapDistance)
            MovementController.Move(-wall.Normal, applyDeltaTime: false);
        _moveToWallRaycastTimer = 0;
    }

    bool DetectSideWalls(Vector3 side) =>
        Physics.Cast(WallCheckTransform.Position, side, _inputSettings.DistanceToSideWalls, WallRaycastMask).Found;

    void CountDownToHide()
    {
        if (MovementController.Moving)
            AutoHideTime = 0;
        if (Aiming)
            SetAutoHideValues();
        else if (AutoHideTime > 0)
            AutoHideTime -= Time.Delta;
    }

    void SetAutoHideValues()
    {
        if (_thrower is null || !CurrentStance.Has(Stance.Throwing))
            AutoHideTime = _inputSettings.AutoHide ? _inputSettings.AutoHideDelaySeconds : AutoHideTime;
        else if (_thrower.ThrowInfo.ThrowType == ThrowType.HighBehindCover)
            AutoHideTime = 0;
        else if (_inputSettings.ThrowingAutoHide)
            AutoHideTime = _inputSettings.ThrowingAutoHideDelaySeconds;
    }
}
