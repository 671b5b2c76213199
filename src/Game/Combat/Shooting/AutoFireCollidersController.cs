using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Combat;

/// <summary>Gives a visible enemy a box that faces the local player and widens with distance, so that a thumb can stay on him.</summary>
public sealed class AutoFireCollidersController : BusComponent, IFrameStep
{
    const float NoticeableLean = 0.01f;

    public required Collider _standingCollider;
    public required Collider _crouchingCollider;
    public required PlayerCharacterContainer _characterContainer;

    [Inject] AutoFireAtEnemySettingsSO _autoFireSettings = null!;

    Stance _stance;
    float _normalizedLeanOut;
    bool _visibleByLocalPlayer;
    bool _localPlayerAimingFingerDown;

    static PlayerTeamController? LocalPlayer => LocalPlayerTeamController.LocalController;

    PlayerTeamController TeamController => field ??= SceneObject.Need<PlayerTeamController>();

    bool IsTarget => _visibleByLocalPlayer && !_stance.Has(Stance.Dead) && !NavigationManager.IsPhysical
        && LocalPlayer is { } local && local.IsEnemy(TeamController);

    bool KeepsLow => !_stance.Has(Stance.Aiming) && _stance.HasAny(Stance.Crouching | Stance.AnySlide | Stance.CarryingShield)
        && _normalizedLeanOut <= NoticeableLean;

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        if (e.SceneObjectId == SceneObject.Id)
            _stance = e.Stance;
    }

    [Subscribe]
    public void OnCurrentLeanOutChanged(CurrentLeanOutChangedEvent e)
    {
        if (e.SceneObjectId == SceneObject.Id)
            _normalizedLeanOut = e.NormalizedLeanOut;
    }

    [Subscribe]
    public void OnPlayerVisibilityChanged(PlayerVisibilityChangedEvent e)
    {
        if (e.Target.SceneObject == SceneObject && e.Player.SceneObject == LocalPlayer?.SceneObject)
            _visibleByLocalPlayer = e.Visible;
    }

    [Subscribe]
    public void OnAimingFingerDown(AimingFingerDownEvent e) => _localPlayerAimingFingerDown = true;

    [Subscribe]
    public void OnAimingFingerUp(AimingFingerUpEvent e) => _localPlayerAimingFingerDown = false;

    public void FrameStep()
    {
        var isTarget = IsTarget;
        _standingCollider.SceneObject.Active = isTarget && !KeepsLow;
        _crouchingCollider.SceneObject.Active = isTarget && KeepsLow;
        if (isTarget)
            Face(LocalPlayer!);
    }

    void Face(PlayerTeamController local)
    {
        var way = (local.SceneObject.Position - _characterContainer.SceneObject.Position).Flat;
        var share = Maths.Clamp01(way.Length() / _autoFireSettings.DistanceForMaxColliderSize);
        var spraying = _localPlayerAimingFingerDown && local.WeaponController.CurrentWeapon
            is { UsingFullAutoFireMode: true } or { UsingSecondaryFireMode: true, CanUseFullAutoInAltFire: true };
        var widths = spraying ? _autoFireSettings.FullAutoCollidersSettings : _autoFireSettings.SingleFireCollidersSettings;
        Shape(_standingCollider, way, float.Lerp(widths.StandingColliderMinSize, widths.StandingColliderMaxSize, share));
        Shape(_crouchingCollider, way, float.Lerp(widths.CrouchingColliderMinSize, widths.CrouchingColliderMaxSize, share));
    }

    static void Shape(Collider box, Vector3 facing, float width)
    {
        box.SceneObject.Rotation = Quaternion.Euler(0, facing.Yaw, 0);
        box.Half = box.Half with { X = width / 2 };
    }
}
