using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Input;

// What the crosshair shows: the weapon's style and spread, its recoil, and how far reloading or raising it has got.
public sealed partial class UIShootingInputPanelCrosshairController
{
    const float NoticeableWait = 0.001f;

    public required Picture _crosshairImage;
    public required Widget _recoilTransform;
    public required Picture _startAimProgressImage;
    public required UIDragProgress _leanOutProgress;
    public required UICrosshairReloadProgress _reloadProgress;

    [Inject] BlindShootSettingsSO _blindShootSettings = null!;
    [Inject] PlayerStanceInformer _playerStanceInformer = null!;
    [Inject("MainCamera")] Camera _mainCamera = null!;

    CrosshairStyle? _shownStyle;
    bool _isPreparingFireModeChange;

    [Subscribe]
    public void OnPreparingFireModeChange(OnPreparingFireModeChangeEvent e) => _isPreparingFireModeChange = e.IsPreparingFireModeChange;

    [Subscribe]
    public void OnRecoilApplied(RecoilAppliedEvent e)
    {
        if (Weapon is null or { FireMode: FireMode.Single or FireMode.Static })
            return;

        var point = _mainCamera.ToScreen(e.WorldShootPositionWithRecoil).AsVector2();
        if (_playerStanceInformer.Stance.Has(PlayerStance.Stance.BlindShooting))
            point.Y += _blindShootSettings.ShootingYCrosshairOffset * _recoilTransform.ScaleFactor;
        _recoilTransform.PlaceAt(point);
    }

    [Subscribe]
    public void OnResetShotsInSerie(ResetShotsInSerieEvent e) => _recoilTransform.Position = Vector2.Zero;

    [Subscribe]
    public void OnReloadStarted(ReloadStartedEvent e) => ShowReloadRing(true);

    [Subscribe]
    public void OnWeaponReloaded(WeaponReloadedEvent e)
    {
        if (e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId)
            ShowReloadRing(false);
    }

    [Subscribe]
    public void OnWeaponStatus(WeaponStatusEvent e)
    {
        var reloading = e.ReloadTimeRemaining > 0;
        ShowReloadRing(reloading);
        if (reloading)
            _reloadProgress.SetProgress(1 - e.ReloadTimeRemaining / e.ReloadTime);
    }

    public void LateStep()
    {
        if (Weapon is not { } weapon)
            return;

        SetCrosshairLook(weapon);
        _crosshairImage.Colour = ColourOf(weapon);
        _startAimProgressImage.Fill = ShootingPanel.Enabled ? RingProgress() : 0;
    }

    public static FillOrigin GetLeanOrigin(int direction, bool leanFromCrouch) => direction switch
    {
        _ when leanFromCrouch => FillOrigin.Top,
        > 0 => FillOrigin.Right,
        < 0 => FillOrigin.Left,
        0 => FillOrigin.Bottom,
    };

    void SetCrosshairLook(Weapon weapon)
    {
        var settings = weapon.Settings;
        var style = weapon.UsingSecondaryFireMode || _isPreparingFireModeChange ? settings.SecondaryCrosshair : settings.Crosshair;
        var spread = Maths.Lerp(settings.AimSizeMin, settings.AimSizeMax, weapon.AimSize);
        _crosshairImage.Size = new Vector2(settings.AutoScaleCrosshair ? spread : style.Size);
        if (ReferenceEquals(style, _shownStyle))
            return;

        _shownStyle = style;
        _crosshairImage.Sprite = style.Sprite;
        _startAimProgressImage.Sprite = style.AutoFireProgressSprite;
        _startAimProgressImage.Size = new Vector2(style.AutoFireProgressSize);
    }

    void ShowReloadRing(bool shown) => (_reloadProgress.SceneObject.Active, _recoilTransform.Active) = (shown, !shown);

    Colour ColourOf(Weapon weapon)
    {
        var colours = weapon.Settings;
        if (colours.DrawFireRate && weapon.FireRateTime > NoticeableWait)
            return colours.CrosshairFireRateColor;
        if (weapon.Reloading)
            return colours.CrosshairReloadingColor;
        if (_isPreparingFireModeChange)
            return colours.SecondaryFireModeCrosshairColor;
        if (!ShootingPanel.AimReady && !RetractingCrosshair && weapon.UsingPrimaryFireMode)
            return _crosshairSettings.NotUsingWeaponCrosshairColor;
        if (!ShootingPanel.AimReady)
            return colours.CrosshairColor;
        if (weapon.UsingPrimaryFireMode)
            return weapon.UsingAltFireMode ? colours.AltPrimaryCrosshairColor : colours.PrimaryCrosshairColor;
        return weapon.UsingAltFireMode ? colours.AltSecondaryFireModeCrosshairColor : colours.SecondaryFireModeCrosshairColor;
    }

    float RingProgress()
    {
        var autoFire = ShootingPanel.CrosshairOnEnemyProgress;
        if (ShootingPanel.AimReady || RetractingCrosshair)
            return autoFire < 1 ? autoFire : 0;

        var drag = _playerStanceInformer.CanShowLeanOutIndicators() ? ShootingPanel.LeanOutProgress : ShootingPanel.AimReadyDragProgress;
        return Math.Max(autoFire, drag);
    }
}
