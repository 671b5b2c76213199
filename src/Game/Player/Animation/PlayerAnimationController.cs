using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Writes what a fighter does into his animator, where he is controlled, and chooses how his character turns.</summary>
public abstract partial class PlayerAnimationController : ZarvelNetworkBehaviour, IFrameStep
{
    const float RecoilDelay = 0.02f;
    const float CoverFadeSeconds = 0.25f;
    const float MovingSpeed = 0.1f;

    /// <summary>A slider pulls in his front leg this far before the end, or it would stick in the cover.</summary>
    const float SlidePullUpDistance = 0.85f;

    const Stance Rolls = Stance.RollFront | Stance.RollBack | Stance.RollLeft | Stance.RollRight;
    const Stance Slides = Stance.SlideFront | Stance.SlideBack | Stance.SlideLeft | Stance.SlideRight;

    [Inject] PlayerAnimationSettingsSO _playerAnimationSettings = null!;
    PlayerTeamController _playerTeamController = null!;
    PlayerWeaponController _weaponController = null!;
    PlayerCharacterContainer _characterContainer = null!;
    PlayerStance _playerStance = null!;
    PlayerSlidesController _slides = null!;
    PlayerPathFollower _pathFollower = null!;
    Thrower _thrower = null!;
    PlayerModelContainer? _playerModelContainer;
    AnimatorController? _fppAnimatorOverrideController;
    AnimatorController? _tppAnimatorOverrideController;
    float _normalizedLeanOut;
    float _rotationMagnitude;
    float _lastCharacterYaw;
    float? _recoilDue;
    bool _inCover;

    /// <summary>Its pitch is that of the aim.</summary>
    public required SceneObject Eyes { private get; init; }

    public Stance AnimationStance { get; private set; } = Stance.Standing;

    /// <summary>That of the model shown; none before a character is loaded.</summary>
    public Animator? Animator { get; private set; }

    protected PlayerAnimationSettingsSO Settings => _playerAnimationSettings;
    protected PlayerMovementController MovementController { get; private set; } = null!;
    protected ZarvelNetworkAnimator NetworkAnimator { get; private set; } = null!;

    bool GunIsUp => Aiming || _playerStance.ShowsHimself;

    /// <summary>Out of a cover that hides the rest of him.</summary>
    bool GunIsOutBlind => !GunIsUp && (AnimationStance.Has(Stance.BlindShooting) || _playerStance.ShowsHisGun)
        && AnimationStance.HasAny(Stance.Crouching | Stance.StandingInCover);

    bool Aiming => AnimationStance.Has(Stance.Aiming);

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        if (e.SceneObjectId == SceneObject.Id && HasControl)
            AnimationStance = e.Stance;
    }

    [Subscribe]
    public void OnCurrentLeanOutChange(CurrentLeanOutChangedEvent e)
    {
        if (e.SceneObjectId == SceneObject.Id)
            _normalizedLeanOut = e.NormalizedLeanOut;
    }

    [Subscribe]
    public void OnPlayerModelChangedToFPP(PlayerModelChangedToFPPEvent e) => OnModelChanged(e.SceneObjectId);

    [Subscribe]
    public void OnPlayerModelChangedToTPP(PlayerModelChangedToTPPEvent e) => OnModelChanged(e.SceneObjectId);

    public void OnCharacterLoadedEvent(PlayerModelContainer container)
    {
        _playerModelContainer = container;
        _inCover = false;
        SetAnimatorFromModelContainer();
    }

    public virtual void SetAnimatorFromModelContainer()
    {
        if (_playerModelContainer?.GetActiveContainer().Get<Animator>(In.Children) is not { } animator)
            return;

        SetAnimator(animator);
        SetAnimatorOverrideFromWeaponSettings(_weaponController.CurrentSettings);
    }

    public virtual void SetAnimator(Animator animator)
    {
        Animator = animator;
        NetworkAnimator.SetAnimator(animator);
        if (IsClient && !HasAuthority)
            NetworkAnimator.RequestFullSync();
        animator.SetFloat(Param.AimVertical, 0.5f);
    }

    public void SetAnimatorOverrideFromWeaponSettings(WeaponSettingsSO? settings)
    {
        if (settings is not null)
            SetOverrides(settings.FppAnimatorOverrideController, settings.TppAnimatorOverrideController);
    }

    public void SetAnimatorOverrideFromGrenadeSettings(GranadeSO? settings)
    {
        if (settings is not null)
            SetOverrides(settings.FppAnimatorOverrideController, settings.TppAnimatorOverrideController);
    }

    public void ApplyAnimatorOverride()
    {
        if (_playerModelContainer is null || Animator is null)
            return;

        if (_playerModelContainer.UsingTppContainer())
            Animator.Controller = _tppAnimatorOverrideController ?? AnimatorControllers.Named(Settings.DefaultTppAnimatorController);
        else if (_playerModelContainer.UsingFppContainer())
            Animator.Controller = _fppAnimatorOverrideController ?? AnimatorControllers.Named(Settings.DefaultFppAnimatorController);
    }

    /// <summary>The kick follows the shot by a moment. Every client is told of a shot, so the trigger need not travel.</summary>
    public void PlayShootAnimation() => _recoilDue ??= Time.Now + RecoilDelay;

    /// <summary>For the peer that steers the fighter; the others see it too.</summary>
    public void PlayThrowAnimation()
    {
        if (Animator is not null)
            NetworkAnimator.SetTrigger(Param.Throw);
    }

    /// <summary>The kick without that moment, for a shooter who must feel his own shot at once.</summary>
    public void Kick() => Animator?.SetTrigger(Param.IsShoot);

    /// <summary>Fighters do not flinch: it would move their hit boxes away from under the shooter's aim.</summary>
    public void PlayHitAnimation()
    {
    }

    public virtual void FrameStep()
    {
        // The animator knows of a reload on every peer; the weapon only where it is steered.
        _weaponController.WeaponContainer?.ActiveWeaponModel?.SetAnimatorBool(Param.Reloading, Animator?.GetBool(Param.Reloading) ?? false);
        if (_recoilDue is not { } due || Time.Now < due)
            return;

        _recoilDue = null;
        Kick();
    }

    public void UpdateAnimator()
    {
        if (Animator is not { } animator)
            return;

        CalculateRotationMagnitude();
        WriteMovement(animator);
        WritePosture(animator);
        WriteHands(animator);
        SetRotationType();
    }

    /// <summary>1 stands for 20 degrees in one frame.</summary>
    public float CalculateRotationMagnitude()
    {
        var yaw = _characterContainer.SceneObject.Forward.Yaw;
        var turn = Maths.DeltaAngle(_lastCharacterYaw, yaw);
        _lastCharacterYaw = yaw;
        return _rotationMagnitude = turn * turn < 0.01f ? 0 : MathF.Round(turn / 20, 2);
    }

    public void SetRotationType()
    {
        var velocity = MovementController.Velocity;
        var firesOver = GunIsOutBlind && AnimationStance.Has(Stance.Crouching);
        var turnsFreely = !Aiming && !firesOver && _normalizedLeanOut <= 0.1f && !AnimationStance.Has(Stance.CarryingShield);

        // The dead and who slides off keep the posture of their cover for a while, but have no wall before them.
        if (turnsFreely && _inCover && !_playerStance.ObstacleNormal.Same(Vector3.Zero))
            Turn(PlayerCharacterContainer.RotationType.ToDirection, 10, -_playerStance.ObstacleNormal);
        else if (turnsFreely && RunsAhead(velocity))
            Turn(PlayerCharacterContainer.RotationType.ToDirection, 20, velocity);
        else
            Turn(PlayerCharacterContainer.RotationType.ToCamera, 20, _characterContainer.RotationDirection);

        void Turn(PlayerCharacterContainer.RotationType type, float speed, Vector3 direction)
        {
            _characterContainer.CurrentRotationType = type;
            _characterContainer.RotationSpeed = speed;
            _characterContainer.RotationDirection = direction;
        }
    }

    public UpperBodyId GetBodyId() =>
        _thrower.IsActive ? UpperBodyId.Grenade
        : _weaponController.CurrentSettings is { DoubleHanded: true } ? UpperBodyId.DoubleHanded
        : UpperBodyId.SingleHanded;

    public static MovementType GetMovementType(float velocityMagnitude) =>
        velocityMagnitude >= MovingSpeed ? MovementType.Move : MovementType.Idle;

    bool RunsAhead(Vector3 velocity) =>
        velocity.Length() > MovingSpeed && Vector3.Angle(LookDirection, velocity) < Settings.ChangeRunDirectionMaxAngle;

    public AimType GetAimType() => !Aiming ? AimType.NoAim : InSecondaryFireMode() ? AimType.AimSecondary : AimType.AimPrimary;

    public bool IsSliding() => AnimationStance.HasAny(Rolls | Slides);

    public virtual bool InSecondaryFireMode() => _weaponController.CurrentWeapon is { UsingSecondaryFireMode: true };

    protected override void OnCreated()
    {
        _playerTeamController = SceneObject.Need<PlayerTeamController>();
        _weaponController = SceneObject.Need<PlayerWeaponController>();
        _characterContainer = SceneObject.Need<PlayerCharacterContainer>(In.Children);
        _playerStance = SceneObject.Need<PlayerStance>();
        _slides = SceneObject.Need<PlayerSlidesController>();
        _pathFollower = SceneObject.Need<PlayerPathFollower>();
        _thrower = SceneObject.Need<Thrower>(In.Children);
        MovementController = SceneObject.Need<PlayerMovementController>();
        NetworkAnimator = SceneObject.Need<ZarvelNetworkAnimator>();
        _playerTeamController.CharacterLoadedEvent += OnCharacterLoadedEvent;
    }

    protected override void OnDestroyed()
    {
        _playerTeamController.CharacterLoadedEvent -= OnCharacterLoadedEvent;
        UnRegisterIfRegistered(this);
    }

    /// <summary>A new model announces its view before it is handed over, when the old one is already on its way out.</summary>
    void OnModelChanged(int sceneObjectId)
    {
        if (sceneObjectId == SceneObject.Id && _playerModelContainer is { SceneObject.IsDoomed: false })
            SetAnimatorFromModelContainer();
    }

    void SetOverrides(string? firstPerson, string? thirdPerson)
    {
        _fppAnimatorOverrideController = AnimatorControllers.Named(firstPerson);
        _tppAnimatorOverrideController = AnimatorControllers.Named(thirdPerson);
        ApplyAnimatorOverride();
    }
}
