namespace Zarvel.Game.Player;

/// <summary>A person's corner snapping: never against the stick, and over to the other corner when the shoulder changes.</summary>
public sealed class LocalPlayerCoverCornerSnapping : PlayerCoverCornerSnapping
{
    [Inject] CoverSearchSettingsSO _coverSearchSettings = null!;

    LocalPlayerMovementController _localPlayerMovementController = null!;

    /// <summary>The stance comes earlier on the fighter, so it has taken the new side already.</summary>
    [Subscribe]
    public void OnChangeShoulder(ChangeShoulderEvent e)
    {
        if (MovedToCorner)
            TryMoveToCorner();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _localPlayerMovementController = SceneObject.Need<LocalPlayerMovementController>();
    }

    protected override bool CanSnap() => base.CanSnap() && !_localPlayerMovementController.FreeRunning;

    protected override float GetCornerMoveOffset() => GetTargetCorner().Side == CoverSide.Left
        ? _coverSearchSettings.LocalPlayerLeftCornerMoveOffset
        : _coverSearchSettings.LocalPlayerRightCornerMoveOffset;
}
