namespace Zarvel.Game.Player;

/// <summary>A person's corner snapping: never against the stick, and over to the other corner when the shoulder changes.</summary>
public sealed class LocalPlayerCoverCornerSnapping : PlayerCoverCornerSnapping
{
    [Inject] CoverSearchSettingsSO _coverSearchSettings = null!;

    PlayerStance _playerStance = null!;
    LocalPlayerMovementController _localPlayerMovementController = null!;
    LocalPlayerSight _sight = null!;

    /// <summary>He leans out where he stands: the corner would hide from him whom he aims at. So there is no way back either.</summary>
    bool _leansOnTheSpot;

    /// <summary>He has turned away from the cover beside him, and it does not hide him from whom he aims at.</summary>
    bool AimsElsewhere =>
        !_playerStance.CurrentStance.Has(PlayerStance.Stance.StandingInCover) && CanSnap() && !_sight.IsHiddenFromTarget();

    /// <summary>The stance comes earlier on the fighter, so it has taken the new side already.</summary>
    [Subscribe]
    public void OnChangeShoulder(ChangeShoulderEvent e)
    {
        if (!MovedToCorner)
            return;

        if (PlaceAtCorner() is not null)
            _leansOnTheSpot = false;
        TryMoveToCorner();
    }

    public override void TryMoveToCenter()
    {
        if (!_leansOnTheSpot)
            base.TryMoveToCenter();
        _leansOnTheSpot = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _playerStance = SceneObject.Need<PlayerStance>();
        _sight = SceneObject.Need<LocalPlayerSight>();
        _localPlayerMovementController = SceneObject.Need<LocalPlayerMovementController>();
    }

    protected override bool CanSnap() => base.CanSnap() && !_localPlayerMovementController.FreeRunning;

    /// <summary>Away from covers the wish counts at once, or whoever reaches one as he fires would be drawn out of it.</summary>
    protected override bool WantsOut() => base.WantsOut() && !AimsElsewhere;

    protected override void LeanOut()
    {
        _leansOnTheSpot = PlaceAtCorner() is { } corner && _sight.WouldLoseTarget(corner);
        if (!_leansOnTheSpot)
            base.LeanOut();
    }

    protected override float GetCornerMoveOffset() => GetTargetCorner().Side == CoverSide.Left
        ? _coverSearchSettings.LocalPlayerLeftCornerMoveOffset
        : _coverSearchSettings.LocalPlayerRightCornerMoveOffset;
}
