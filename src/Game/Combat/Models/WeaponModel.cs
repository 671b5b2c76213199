namespace Zarvel.Game.Combat;

/// <summary>A gun in a hand: its muzzle, its flash and its sounds.</summary>
public sealed class WeaponModel : Component
{
    public const string HitCheckParamName = "HitCheck";
    public const string HitCheckPositiveValue = "HIT";
    public const string HitCheckNegativeValue = "NoHit";

    static readonly int ReloadingParameter = Animator.Hash("Reloading");

    public Emitter? _shootSoundEmitter;
    public Emitter? _reloadSoundEmitter;
    public string? _muzzleEffect;

    Animator? _animator;
    bool _reloading;

    public required SceneObject BulletExitTransform { get; init; }
    public WeaponSettingsSO? Settings { get; private set; }

    public void Initialize(WeaponSettingsSO settings)
    {
        Settings = settings;
        _animator = Get<Animator>(In.Children, inactive: true);
    }

    /// <summary>
    /// The flash follows the shot, since a gun that is still being raised points elsewhere. Only at arm's length the barrel has more say:
    /// the shot's end then lies beside the muzzle, or behind it.
    /// </summary>
    public void Shoot(Vector3 target)
    {
        var (muzzle, barrel) = (BulletExitTransform.Position, BulletExitTransform.Forward);
        if (_muzzleEffect != null)
            Effects.Play(_muzzleEffect, muzzle, (target - muzzle + 2 * barrel).Normalized);
        _shootSoundEmitter?.Play();
        _shootSoundEmitter?.Set(HitCheckParamName, HitCheckNegativeValue);
    }

    /// <summary>Adds the tick of a hit to the shot's sound, which has begun before the server's verdict is known.</summary>
    public void ConfirmHit() => _shootSoundEmitter?.Set(HitCheckParamName, HitCheckPositiveValue);

    public void SetAnimatorBool(int id, bool value)
    {
        _animator?.SetBool(id, value);
        if (id == ReloadingParameter && value != _reloading)
            UpdateReloadingStatus(value);
    }

    public void UpdateReloadingStatus(bool reloading)
    {
        _reloading = reloading;
        if (reloading)
            _reloadSoundEmitter?.Play();
    }

    protected override void OnDisabled() => _reloadSoundEmitter?.Stop();
}
