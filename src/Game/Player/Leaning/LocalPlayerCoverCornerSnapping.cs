namespace Zarvel.Game.Player;

/// <summary>A person's corner snapping: never against the stick, and over to the other corner when the shoulder changes.</summary>
public sealed class LocalPlayerCoverCornerSnapping : PlayerCoverCornerSnapping
{
    [Inject] CoverSearchSettingsSO _coverSearchSettings = null!;

    PlayerStance _playerStance = null!;
    LocalPlayerMovementController _localPlayerMovementController = null!;
    LocalPlayerSight _sight = null!;
    bool _stays;

    /// <summary>The stance comes earlier on the fighter, so it has taken the new side already.</summary>
    [Subscribe]
    public void OnChangeShoulder(ChangeShoulderEvent e)
    {
        if (!MovedToCorner)
            return;

        _stays &= PlaceAtCorner() is null;
        TryMoveToCorner();
    }

    public override void TryMoveToCenter()
    {
        if (!_stays)
            base.TryMoveToCenter();
        _stays = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _playerStance = SceneObject.Need<PlayerStance>();
        _sight = SceneObject.Need<LocalPlayerSight>();
        _localPlayerMovementController = SceneObject.Need<LocalPlayerMovementController>();
    }

    protected override bool CanSnap() => base.CanSnap() && !_localPlayerMovementController.FreeRunning;

    /// <summary>
    /// Who has turned away from the cover beside him aims at something else, and stays until he turns back to it, unless it still
    /// hides him from whom he aims at.
    /// </summary>
    /// <remarks>Away from covers the wish counts at once, or whoever reaches one as he fires would be drawn out of it.</remarks>
    protected override bool WantsOut() => base.WantsOut()
        && (_playerStance.CurrentStance.Has(PlayerStance.Stance.StandingInCover) || !CanSnap() || _sight.IsHiddenFromTarget());

    /// <summary>Who aims at somebody whom the corner would hide from him stays where he is, also afterwards.</summary>
    protected override void LeanOut()
    {
        _stays = PlaceAtCorner() is { } corner && _sight.WouldLoseTarget(corner);
        if (!_stays)
            base.LeanOut();
    }

    protected override float GetCornerMoveOffset() => GetTargetCorner().Side == CoverSide.Left
        ? _coverSearchSettings.LocalPlayerLeftCornerMoveOffset
        : _coverSearchSettings.LocalPlayerRightCornerMoveOffset;
}
