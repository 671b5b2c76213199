using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Combat;

/// <summary>One carried weapon: its rounds, its timers and its fire mode. A timer at or below 0 has run out.</summary>
public sealed class Weapon(WeaponSettingsSO settings, int weaponIndex, int sceneObjectId)
{
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    bool _triedToShootInLastUpdate;
    float _continuousShootingTimer;

    public WeaponSettingsSO Settings { get; } = settings;
    public int WeaponIndex { get; } = weaponIndex;

    public int Bullets { get; set; }

    /// <summary>The rounds outside the magazine.</summary>
    public int AvailableAmmo { get; set; } = Math.Max(settings.MaxAmmo, 0);

    public bool IsFull => Bullets + AvailableAmmo >= Settings.MaxAmmo;

    public bool InfiniteAmmo { get; set; }

    /// <summary>The shots left in the current burst.</summary>
    public int BurstRate { get; set; } = settings.BurstRate;

    public float ReloadTime { get; set; }
    public float FireRateTime { get; set; }
    public float TimeToStartBurstFire { get; set; }
    public float TimeToStartAutoFire { get; set; }

    /// <summary>The crosshair's spread: 1 when the weapon is raised, shrinking with time and growing with each shot.</summary>
    public float AimSize { get; set; }

    /// <summary>Whether the weapon is raised; only then does it fire.</summary>
    public bool Ready { get; set; }

    public FireMode FireMode { get; set; }
    public bool UsingPrimaryFireMode { get; set; } = true;

    public bool Reloading => ReloadTime > 0;
    public bool Reloaded => !Reloading;
    public bool CanShoot => Ready && Reloaded && FireRateTime <= 0 && Bullets > 0 && TimeToStartBurstFire <= 0;

    public FireMode PrimaryFireMode => Settings.PrimaryFireMode;
    public FireMode PrimaryFireModeAlt => Settings.PrimaryFireModeAlt;
    public FireMode SecondaryFireMode => AlternativeModes ? Settings.AlternativeSecondaryFireMode : Settings.SecondaryFireMode;
    public FireMode SecondaryFireModeAlt => AlternativeModes ? Settings.AlternativeSecondaryFireModeAlt : Settings.SecondaryFireModeAlt;

    public bool UsingSecondaryFireMode => !UsingPrimaryFireMode;
    public bool UsingAltFireMode => FireMode == AltModeOfFamily;
    public bool HasAltFireMode => AltModeOfFamily != FireMode.None;
    public bool UsingFullAutoFireMode => MaldrekUtilities.IsFullAutoFireMode(FireMode);
    public bool UsingBurstFireMode => MaldrekUtilities.IsBurstFireMode(FireMode);
    public bool UsingStaticFireMode => MaldrekUtilities.IsStaticFireMode(FireMode);
    public bool BurstUnderWay => UsingBurstFireMode && Bullets > 0 && BurstRate > 0 && BurstRate < Settings.BurstRate;
    public bool CanUseFullAutoInAltFire => HasAltFireMode && MaldrekUtilities.IsFullAutoFireMode(SecondaryFireModeAlt);
    public float TimeToAutoFire => UsingPrimaryFireMode ? Settings.PrimaryTimeToStartAutoFire : Settings.SecondaryTimeToStartAutoFire;

    bool AlternativeModes => _debugOptionsManager.GetValue(DebugOption.UseAlternativeFireModes);
    FireMode AltModeOfFamily => UsingPrimaryFireMode ? PrimaryFireModeAlt : SecondaryFireModeAlt;

    public void Update(float deltaTime)
    {
        if (Reloading && (ReloadTime -= deltaTime) <= 0)
        {
            Reload();
            FireRateTime = 0;
        }

        if (TimeToStartBurstFire > 0 && (TimeToStartBurstFire -= deltaTime) <= 0)
            BurstRate = Settings.BurstRate;
        if (FireRateTime > 0)
            FireRateTime -= deltaTime;
        if (TimeToStartAutoFire > 0)
            TimeToStartAutoFire -= deltaTime;
        if (Ready)
            AimSize -= deltaTime / Settings.AimTimeSeconds;

        if (!_triedToShootInLastUpdate || Reloading)
        {
            _continuousShootingTimer = 0;
            return;
        }

        _triedToShootInLastUpdate = false;
        _continuousShootingTimer += deltaTime;
    }

    public void ReadyWeapon()
    {
        Ready = true;
        AimSize = 1;
        TimeToStartAutoFire = Settings.TimeToAutoFireSeconds;
    }

    public void DeactivateWeapon() => Ready = false;

    /// <summary>Spends the rounds of one fire request and tells how many shots leave.</summary>
    public int Shoot(bool autoFire, bool infiniteAmmo)
    {
        _triedToShootInLastUpdate = true;
        InfiniteAmmo = infiniteAmmo;
        if (!CanShoot || (autoFire && TimeToStartAutoFire > 0))
            return 0;

        var shots = Math.Min(GetShotsCount(), Bullets);
        if (shots < 1)
            return 0;

        Bullets -= shots;
        BurstRate -= shots;
        var growth = Settings.AimSizeMax == 0 ? 0 : Math.Clamp(Settings.AutoFireAimSizeIncrease / Settings.AimSizeMax, 0, 1);
        for (var shot = 0; shot < shots; shot++)
            AimSize = Math.Max(AimSize + growth, 0);

        if (Bullets > 0)
            FireRateTime = GetFireRate();
        if (UsingBurstFireMode && BurstRate <= 0 && AvailableAmmo > 0)
            TimeToStartBurstFire = Settings.BurstDelayBetweenSeries;
        return shots;
    }

    public int GetShotsCount() => UsingBurstFireMode && Settings.BurstFireRate <= 0 ? Settings.BurstRate : 1;

    /// <summary>The seconds that must pass after a shot.</summary>
    public float GetFireRate()
    {
        if (UsingBurstFireMode)
            return Settings.BurstFireRate;
        return Settings.AutoFireShotsDelaySeconds * (UsingFullAutoFireMode ? Settings.FireRateCurve.Evaluate(_continuousShootingTimer) : 1);
    }

    /// <summary>Starts a timed reload, unless there is nothing to gain by it.</summary>
    public bool RequestReload()
    {
        if (Bullets >= Settings.AutoFireShots || Reloading || AvailableAmmo <= 0)
            return false;

        ReloadTime = Settings.ReloadTime;
        BurstRate = Settings.BurstRate;
        TimeToStartBurstFire = 0;
        return true;
    }

    public void RequestBurstReload()
    {
        if (AvailableAmmo > 0)
            TimeToStartBurstFire = Settings.BurstDelayBetweenSeries;
    }

    /// <summary>Fills the magazine from the reserve.</summary>
    public void Reload()
    {
        if (InfiniteAmmo)
        {
            Bullets = Settings.AutoFireShots;
            return;
        }

        if (AvailableAmmo <= 0)
            return;

        var rounds = Math.Min(Settings.AutoFireShots - Bullets, AvailableAmmo);
        Bullets += rounds;
        AvailableAmmo -= rounds;
        Post(new WeaponReloadedEvent(sceneObjectId));
    }

    /// <summary>Refills magazine and reserve at once.</summary>
    public void InstantReload()
    {
        Bullets = 0;
        ReloadTime = 0;
        FireRateTime = 0;
        AvailableAmmo = Math.Max(Settings.MaxAmmo, 0);
        Reload();
    }

    public void SetBullets(int bullets) => Bullets = bullets;

    public void SetPrimaryFireMode()
    {
        if (PrimaryFireMode == FireMode.None)
        {
            Log.Error($"Primary fire mode in weapon {Settings.Weapon} is set to 'None'");
            return;
        }

        UsingPrimaryFireMode = true;
        SetFireMode(PrimaryFireMode, altModeChanged: false);
    }

    public void SetSecondaryFireMode()
    {
        if (SecondaryFireMode == FireMode.None)
            return;

        UsingPrimaryFireMode = false;
        SetFireMode(SecondaryFireMode, altModeChanged: false);
    }

    public void EnableAltFireMode()
    {
        if (!UsingAltFireMode && HasAltFireMode)
            SetFireMode(AltModeOfFamily, altModeChanged: true);
    }

    public void DisableAltFireMode()
    {
        if (UsingAltFireMode)
            SetFireMode(UsingPrimaryFireMode ? PrimaryFireMode : SecondaryFireMode, altModeChanged: true);
    }

    public void SetFireMode(FireMode fireMode, bool altModeChanged)
    {
        FireMode = fireMode;
        Post(new WeaponFireModeChangedEvent(sceneObjectId, fireMode, UsingPrimaryFireMode, altModeChanged));
    }
}
